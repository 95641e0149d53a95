import { cpSync, mkdtempSync, readdirSync, symlinkSync } from "node:fs";
import { tmpdir } from "node:os";
import { basename, join, resolve } from "node:path";

const families = "src/components";
const left = new Set(["node_modules", "dist", ".git", "test-results"]);

/**
 * Creates a temporary copy of the project with at least this many additional screens, which are copies of existing ones.
 * @param {number} screens
 */
export function grown(screens) {
  const copy = mkdtempSync(join(tmpdir(), "grown-"));
  for (const name of readdirSync(".")) if (!left.has(name)) cpSync(name, join(copy, name), { recursive: true });
  symlinkSync(resolve("node_modules"), join(copy, "node_modules"), "junction");

  for (let round = 1, made = 0; made < screens; round++)
    for (const family of readdirSync(families)) {
      const found = readdirSync(join(families, family), { recursive: true }).filter((file) => String(file).endsWith(".screen.tsx")).length;
      if (made >= screens) break;
      cpSync(join(families, family), join(copy, families, `${family}-${round}`), {
        recursive: true,
        filter: (file) => !basename(file).includes(".test."),
      });
      made += found;
    }
  return copy;
}
