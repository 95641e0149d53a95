/*
 * Runs Vitest and then, if there is a Chromium, the journeys in Playwright. The first command that
 * fails ends the process, so later ones don't start.
 */
import { spawnSync } from "node:child_process";
import { chromium, firefox, nginx, webkit } from "./programs.mjs";
import "./prepare.mjs";

const only = process.argv.slice(2);

run("vitest", "run", ...only);
// Arguments go to Vitest alone, so a run with any of them skips the journeys.
if (only.length) process.exit();
if (chromium) {
  run("playwright", "test");
  if (!nginx) console.log("The journeys behind the bank's web server were left out: there is no nginx on the path.");
  if (!firefox) console.log("Those in Firefox were left out: there is none on the path, and FIREFOX doesn't name one.");
  if (!webkit)
    console.log("Those in WebKit were left out: there is no WebKitWebDriver with Xvfb on the path, and WEBKIT doesn't name one.");
} else console.log("The journeys were left out: there is no Chromium on the path, and CHROMIUM doesn't name one.");

/** @param {string[]} command */
function run(...command) {
  const { status } = spawnSync("npx", command, { stdio: "inherit", shell: process.platform === "win32" });
  // The status is null if a signal ended the command, which counts as 1.
  if (status !== 0) process.exit(status ?? 1);
}
