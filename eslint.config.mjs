import { readFileSync } from 'node:fs'
import hooks from 'eslint-plugin-react-hooks'
import tseslint from 'typescript-eslint'

// Imports point one way: navigation → screens → components, stores → core → platform.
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

const hitSlop = {
  selector: "JSXAttribute[name.name='hitSlop']",
  message: "Browsers know no hitSlop. Put a HitArea of '@/components/basics/HitArea' into the control.",
}

/** The stores that each edition has its own of, by the table in `core/edition`. */
const twins = [...readFileSync('src/core/edition.ts', 'utf8').matchAll(/\['(\w+)', '(\w+)'\]/g)].flatMap(
  ([, ...pair]) => pair,
)
const ofOneEdition = `/^(${twins.join('|')})$/`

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
    files: ['src/stores/shared/**', 'src/components/**'],
    ignores: ['src/**/*.test.{ts,tsx}'],
    rules: {
      'no-restricted-syntax': [
        'error',
        hitSlop,
        {
          selector: 'ImportSpecifier[imported.name=/^AuthApis/]',
          message: 'This code serves both editions: take `apis` of the edition.',
        },
        {
          selector: `MemberExpression[property.name=${ofOneEdition}], ObjectPattern > Property[key.name=${ofOneEdition}]`,
          message: 'This code serves both editions: take `siblings` or `useStores()`.',
        },
      ],
    },
  },
)
