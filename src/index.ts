import { registerRootComponent } from 'expo'
import { App } from '@/App'
import { FCMService } from '@/stores/shared/pushMessages'

// Messages may wake the app without any screen.
FCMService.registerBackgroundHandler()
registerRootComponent(App)
