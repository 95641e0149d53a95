import { spawn } from "node:child_process";
import { mkdtempSync, readFileSync, rmSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { nginx } from "../scripts/programs.mjs";

/**
 * Returns the nginx settings for banks, changed as a bank would: its own addresses, and without `brotli_static`, which this nginx may not
 * support.
 */
function settled(folder: string, port: number, bank: string): string {
  const changes: [string, string][] = [
    ["listen 8080;", `listen ${port};`],
    ["/srv/bank/dist", process.env.JOURNEYS_APP!],
    ["proxy_pass https://services.bank.example;", `proxy_pass ${bank}; proxy_set_header Host $http_host;`],
    ["brotli_static on;", ""],
    ["  location /assets/ {", `  location /sandbox/ { proxy_pass ${bank}; }\n  location /assets/ {`],
  ];
  const file = changes.reduce(
    (text, [from, to]) => {
      if (!text.includes(from)) throw new Error(`docs/nginx.conf has no "${from}" any more.`);
      return text.replace(from, to);
    },
    readFileSync("docs/nginx.conf", "utf8"),
  );
  return file.replaceAll("/var/log/nginx", folder);
}

/**
 * Serves the built app by nginx, with the settings that banks get, in front of a journey's sandbox bank. Returns a function that stops it.
 */
export function serve(port: number, bank: string): () => void {
  const folder = mkdtempSync(join(tmpdir(), "nginx-"));
  const bodies = ["client_body", "proxy", "fastcgi", "uwsgi", "scgi"].map((kind) => `${kind}_temp_path ${folder}/${kind};`);
  const main = `
    daemon off; master_process off; pid ${folder}/pid;
    events {}
    http { include /etc/nginx/mime.types; ${bodies.join(" ")} include ${folder}/bank.conf; }`;
  writeFileSync(join(folder, "bank.conf"), settled(folder, port, bank));
  writeFileSync(join(folder, "nginx.conf"), main);
  const server = spawn(nginx!, ["-e", "stderr", "-c", join(folder, "nginx.conf")], { stdio: ["ignore", "ignore", "inherit"] });
  return () => {
    server.kill();
    rmSync(folder, { recursive: true, force: true });
  };
}
