import { existsSync } from "node:fs";
import { delimiter, join } from "node:path";

/** @param {string[]} names @param {string[]} more */
const onPath = (names, ...more) =>
  [...(process.env.PATH ?? "").split(delimiter), ...more]
    .flatMap((folder) => names.map((name) => join(folder, name)))
    .find((file) => existsSync(file));

/** The browser that the environment names, else the first on the path. */
export const chromium = process.env.CHROMIUM ?? onPath(["chromium", "chromium-browser", "google-chrome", "google-chrome-stable", "chrome"]);

/** Browsers of other engines, for the journeys: Firefox, and the program that drives WebKit. */
export const firefox = process.env.FIREFOX ?? onPath(["firefox-esr", "firefox"]);
export const webkit = onPath(["Xvfb"]) && (process.env.WEBKIT ?? onPath(["WebKitWebDriver"]));

/** The web server. Its folder isn't on every user's path. */
export const nginx = onPath(["nginx"], "/usr/sbin");
