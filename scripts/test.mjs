import { spawnSync } from "node:child_process";
import { chromium } from "./chromium.mjs";
import "./prepare.mjs";

const only = process.argv.slice(2);

run("vitest", "run", ...only);
if (only.length) process.exit();
if (chromium) run("playwright", "test");
else console.log("The journeys were left out: there is no Chromium on the path, and CHROMIUM doesn't name one.");

/** @param {string[]} command */
function run(...command) {
  const { status } = spawnSync("npx", command, { stdio: "inherit", shell: process.platform === "win32" });
  if (status !== 0) process.exit(status ?? 1);
}
