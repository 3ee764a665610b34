/*
 * Sets the lint rules of the project, above all the ones that guard its structure: which folder
 * may import from which, and which code has to work for both editions. The names that the edition
 * rules look for are read from the source files when the configuration loads, so a new store or
 * endpoint is covered without a change here. Entries further down override earlier ones for the
 * files they share, which makes their order in the exported list part of the rules.
 */
import { readFileSync } from 'node:fs'
import hooks from 'eslint-plugin-react-hooks'
import tseslint from 'typescript-eslint'

// Imports point one way: navigation → screens → components → stores → core → platform.
const above = {
  platform: ['core', 'stores', 'components', 'screens', 'navigation'],
  core: ['stores', 'components', 'screens', 'navigation'],
  stores: ['components', 'screens', 'navigation'],
  components: ['screens', 'navigation'],
  screens: ['navigation'],
}
const directions = Object.entries(above).map(([folder, forbidden]) => ({
  files: [`src/${folder}/**/*.{ts,tsx}`],
  ignores: ['src/core/store.ts', 'src/**/*.test.{ts,tsx}'],
  rules: {
    '@typescript-eslint/no-restricted-imports': [
      'error',
      {
        patterns: [
          {
            group: forbidden.map((name) => `@/${name}/*`),
            allowTypeImports: true,
            message: `${folder}/ stands below ${forbidden.join(', ')}.`,
          },
          { group: ['../../*', '!../../package.json'], message: "Write '@/folder/file'." },
        ],
      },
    ],
  },
}))

/**
 * A later entry replaces the options of `no-restricted-syntax` instead of adding to them, so this
 * one has to be repeated wherever the rule is set again.
 */
const hitSlop = {
  selector: "JSXAttribute[name.name='hitSlop']",
  message: "Browsers know no hitSlop. Put a HitArea of '@/components/basics/HitArea' into the control.",
}

/**
 * Paths are relative to the working directory, so the linter has to be started from the root of
 * the project.
 */
const source = (file) => readFileSync(file, 'utf8')
/**
 * Builds the text of a regular expression for a selector: `a` and `b` become `/^(a|b)$/`. The
 * anchors keep a longer name that merely contains one of them from matching.
 */
const anyOf = (names) => `/^(${names.join('|')})$/`

/** The stores that each edition has its own of, by the table in `core/edition`. */
const twins = anyOf([...source('src/core/edition.ts').matchAll(/\['(\w+)', '(\w+)'\]/g)].flatMap(([, ...pair]) => pair))

/** The endpoints of both hosts. */
const [, bothHosts] = source('src/core/api/endpoints.ts').split(/^const .*Host.*/m)
/**
 * The text examined starts after the first line that declares a `...Host...` constant and ends at
 * the next such line, if there is one. Names count only at an indent of exactly two spaces, so
 * nested keys are left out; the comma also admits shorthand properties. A change of that layout
 * changes what the rule finds.
 */
const sharedEndpoints = anyOf([...bothHosts.matchAll(/^  (\w+)[:,]/gm)].map(([, name]) => name))

/** What only the contract editions have, and the sign-in, which comes before any edition. */
const ofOneEdition = [
  'contractEditor/**',
  'registerVeluna/**',
  'signIn/**',
  'home/**',
  'contractActions/{forwarding,people}.ts',
  'contractList/listRequests.ts',
].map((files) => `src/stores/${files}`)

/**
 * Catches both ways of reaching a store: `root.name` and `const { name } = root`.
 */
const ownStore = {
  selector: `MemberExpression[property.name=${twins}], ObjectPattern > Property[key.name=${twins}]`,
  message: 'This code serves both editions: take `siblings` or `useStores()`.',
}
const ownEndpoint = {
  selector: `MemberExpression[object.name=/^AuthApis/][property.name=${sharedEndpoints}]`,
  message: 'Both hosts have this endpoint: take `apis` of the edition.',
}
/**
 * Stricter than the rule above: it refuses the import itself, whichever endpoint is used. It
 * checks the imported name, so renaming it on import makes no difference.
 */
const anyEndpoint = {
  selector: 'ImportSpecifier[imported.name=/^AuthApis/]',
  message: 'This code serves both editions: take `apis` of the edition.',
}

/**
 * Files in `src/stores/shared` match both of the last two entries. The later one wins, so there
 * `anyEndpoint` applies in place of `ownEndpoint`.
 */
export default tseslint.config(
  {
    ignores: [
      'node_modules',
      'android',
      'dist*',
      'public',
      'src/asset',
      'test-results',
      'playwright-report',
      '*.config.*',
    ],
  },
  ...tseslint.configs.recommended,
  {
    plugins: { 'react-hooks': hooks },
    rules: {
      'react-hooks/rules-of-hooks': 'error',
      'react-hooks/exhaustive-deps': 'error',
      '@typescript-eslint/no-unused-vars': ['error', { argsIgnorePattern: '^_', ignoreRestSiblings: true }],
      '@typescript-eslint/no-require-imports': 'off',
      'no-restricted-syntax': ['error', hitSlop],
      'no-restricted-imports': [
        'error',
        {
          name: 'react',
          importNames: ['useEffectEvent'],
          message: "It keeps old values in observers. Take '@/platform/useEffectEvent'.",
        },
      ],
      eqeqeq: ['error', 'always', { null: 'ignore' }],
    },
  },
  // `use` is Playwright's word for handing a fixture to a test.
  { files: ['e2e/**'], rules: { 'react-hooks/rules-of-hooks': 'off', 'no-empty-pattern': 'off' } },
  ...directions,
  {
    files: ['src/stores/**'],
    ignores: ['src/**/*.test.{ts,tsx}', 'src/stores/internal/**', ...ofOneEdition],
    rules: { 'no-restricted-syntax': ['error', hitSlop, ownStore, ownEndpoint] },
  },
  {
    files: ['src/stores/shared/**', 'src/components/**'],
    ignores: ['src/**/*.test.{ts,tsx}'],
    rules: { 'no-restricted-syntax': ['error', hitSlop, ownStore, anyEndpoint] },
  },
)
