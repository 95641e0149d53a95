/*
 * Ends the process if Node is too old, then runs `npm ci` if installed packages differ from the
 * lock file. This happens on import, before the importing script's own code.
 */
import { spawnSync } from "node:child_process";
import { existsSync, readFileSync } from "node:fs";

const [major = 0, minor = 0] = process.versions.node.split(".").map(Number);
/**
 * Node 21 is refused: 21.5 fits none of the three conditions.
 */
const supported = (major === 20 && minor >= 19) || (major === 22 && minor >= 12) || major > 22;
if (!supported) {
  console.error(`This project needs Node 20.19, 22.12 or a newer one. This is Node ${process.versions.node}.`);
  process.exit(1);
}

/** @returns {Record<string, { version?: string, optional?: boolean }>} */
const packagesOf = (/** @type {string} */ lock) => (existsSync(lock) ? JSON.parse(readFileSync(lock, "utf8")).packages : {});

const installed = packagesOf("node_modules/.package-lock.json");
/**
 * The empty path is the project itself. Optional packages may be absent, so they don't trigger an
 * installation.
 */
const missing = Object.entries(packagesOf("package-lock.json")).some(
  ([path, { version, optional }]) => path && !optional && installed[path]?.version !== version,
);
if (missing) {
  console.log("Installing packages…");
  const { status } = spawnSync("npm", ["ci", "--no-audit", "--no-fund"], { stdio: "inherit", shell: process.platform === "win32" });
  if (status !== 0) process.exit(status ?? 1);
}
