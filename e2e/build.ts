import { execSync } from "node:child_process";
import { rmSync } from "node:fs";

const folder = process.env.JOURNEYS_APP!;

/** Builds the app with the gallery of its elements. Returns a function that removes the build. */
export default function build() {
  execSync(`npx vite build --bypass-lock --logLevel warn --emptyOutDir --outDir ${folder}`, {
    env: { ...process.env, GALLERY: "on" },
    stdio: "inherit",
  });
  return () => rmSync(folder, { recursive: true });
}
