const path = require('node:path')
const config = require('expo/metro-config').getDefaultConfig(__dirname)

// The packages are those of the app.
const app = path.resolve(__dirname, '../..')
config.watchFolders = [path.join(app, 'node_modules')]
config.resolver.nodeModulesPaths = [path.join(app, 'node_modules')]
module.exports = config
