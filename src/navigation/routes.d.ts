declare namespace ReactNavigation {
  /** Screens are opened by name; each states the parameters that it takes. */
  interface RootParamList {
    [route: string]: object | undefined
  }
}
