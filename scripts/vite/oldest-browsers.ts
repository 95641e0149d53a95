/** The oldest supported browsers, by the build tool's names. README.md lists them, too. */
export const oldestBrowsers = ["chrome111", "edge111", "firefox115", "safari16.4", "ios16.4"];
