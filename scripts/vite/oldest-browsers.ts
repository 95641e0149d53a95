/** Those that README.md names, as the build tool calls them. */
export const oldestBrowsers = ["chrome111", "edge111", "firefox115", "safari16.4", "ios16.4"];
