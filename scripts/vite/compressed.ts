import { existsSync } from "node:fs";
import { readFile, writeFile } from "node:fs/promises";
import { extname, join } from "node:path";
import { promisify } from "node:util";
import { brotliCompress, constants } from "node:zlib";
import type { Plugin } from "vite";

const types: Record<string, string> = { ".js": "text/javascript", ".css": "text/css", ".json": "application/json" };

/** Writes a file's compressed form beside it. */
export async function compress(file: string, contents: string | Buffer, quality = 11): Promise<void> {
  await writeFile(`${file}.br`, await promisify(brotliCompress)(contents, { params: { [constants.BROTLI_PARAM_QUALITY]: quality } }));
}

/**
 * Writes a copy of each script and style sheet with the best compression. It's a seventh smaller than what a server compresses for each
 * request.
 */
export const compressed = (): Plugin => ({
  name: "compressed",
  async writeBundle({ dir }, bundle) {
    const files = Object.keys(bundle).filter((file) => types[extname(file)]);
    await Promise.all(files.map((file) => join(dir!, file)).map(async (file) => compress(file, await readFile(file))));
  },
  configurePreviewServer({ middlewares, config }) {
    middlewares.use((request, response, next) => {
      const type = types[extname(request.url!)];
      const isBuilt = type && request.url!.startsWith("/assets/") && existsSync(join(config.build.outDir, request.url!));
      if (isBuilt) response.setHeader("Cache-Control", "public, max-age=31536000, immutable"); // its name changes with its contents
      if (isBuilt && /\bbr\b/.test(String(request.headers["accept-encoding"]))) {
        request.url += ".br";
        response.setHeader("Content-Type", type);
        response.setHeader("Content-Encoding", "br");
      }
      next();
    });
  },
});
