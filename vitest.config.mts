import { defineConfig } from 'vitest/config'

// Stores and rules run against the browser's side of src/platform.
export default defineConfig({
  plugins: [
    {
      name: 'pictures-as-their-paths',
      enforce: 'pre',
      transform: (code) => code.replace(/\brequire\(('[^']+\.png')\)/g, '$1'),
    },
  ],
  resolve: {
    extensions: ['.web.tsx', '.web.ts', '.tsx', '.ts', '.mjs', '.js', '.json'],
    alias: [
      { find: /^react-native$/, replacement: 'react-native-web' },
      { find: /^@\//, replacement: `${import.meta.dirname}/src/` },
    ],
  },
  define: { __DEV__: 'false', 'process.env.EXPO_OS': '"web"' },
  test: {
    setupFiles: './vitest.setup.ts',
    clearMocks: true,
    // Only a test that hangs takes so long, on a busy machine too.
    testTimeout: 120_000,
    hookTimeout: 120_000,
    include: ['src/**/*.test.{ts,tsx}', '{sandbox,scripts}/**/*.test.ts'],
    // These import react-native and files by platform, which only the resolution above understands.
    server: { deps: { inline: [/@react-navigation/, /node_modules\/expo/, /node_modules\/react-native-/] } },
  },
})
