import { spawn } from "node:child_process";
import { writeScreens } from "./screens.mjs";

// Runs all checks that don't execute the app. They run at the same time, and the output of each one stays together.
writeScreens();
const scripts = ["texts.mjs", "unread.mjs", "names.mjs", "reads.mjs", "sending.mjs", "contract.mjs --check"].map(
  (script) => `node scripts/${script}`,
);
for (const command of [...scripts, "tsc -p .", "biome check"]) {
  const check = spawn(command, { shell: true, env: { ...process.env, FORCE_COLOR: process.stdout.isTTY ? "1" : "0" } });
  let said = "";
  for (const stream of [check.stdout, check.stderr]) stream.on("data", (text) => (said += text));
  check.on("close", (code) => {
    process.stdout.write(said);
    process.exitCode ||= code ?? 1;
  });
}
