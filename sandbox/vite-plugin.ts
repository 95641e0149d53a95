import { getRequestListener } from "@hono/node-server";
import { type Connect, createServer, type Plugin, type ViteDevServer } from "vite";

type Bank = typeof import("./bank");

/** The addresses that the sandbox answers: the bank's services, signing out, a chat assistant, and the sandbox's own pages. */
const served = /^\/(pern|pern-auth|logout|sandbox|bot)\b/;

/**
 * Serves the sandbox bank next to the app, from its sources. On a development server, changes of an area take effect at once, and the
 * records stay.
 */
export default function sandbox(): Plugin {
  return {
    name: "sandbox-bank",
    configureServer(server) {
      server.watcher.on("change", (file) => changesRecords(server, file) && server.environments.ssr.moduleGraph.invalidateAll());
      server.middlewares.use(bankOf(server));
    },
    async configurePreviewServer(preview) {
      const server = await createServer({
        configFile: false,
        root: preview.config.root,
        appType: "custom",
        resolve: { tsconfigPaths: true },
        server: { middlewareMode: true, ws: false, watch: null },
        optimizeDeps: { noDiscovery: true },
      });
      preview.httpServer.on("close", () => server.close());
      preview.middlewares.use(bankOf(server));
    },
  };
}

/**
 * True if a changed file affects the bank's records. Records refer to each other, so either all or none are created again: otherwise, those
 * that stay would contain the samples twice.
 */
function changesRecords(server: ViteDevServer, file: string): boolean {
  const seen = new Set(server.environments.ssr.moduleGraph.getModulesByFile(file));
  for (const { importers } of seen) for (const importer of importers) seen.add(importer);
  return [...seen].some((module) => /\/sandbox\/(.+\/)?data\//.test(module.file ?? ""));
}

function bankOf(server: ViteDevServer): Connect.NextHandleFunction {
  let made: { by?: Bank["createBank"]; bank?: ReturnType<Bank["createBank"]> } = {};
  let printed = 0;

  const load = async () => {
    const { createBank } = (await server.ssrLoadModule("/sandbox/bank.ts")) as Bank;
    if (made.by !== createBank) made = { by: createBank, bank: createBank({ delay: Number(process.env.BANK_DELAY ?? 0) }) };
    return made.bank!;
  };
  const listener = getRequestListener(
    async (request) => {
      const bank = await load();
      const answer = await bank.fetch(request);
      for (const { to, purpose, code, at } of bank.codes.filter((one) => one.at > printed).reverse()) {
        console.info(`  Code for ${to} (${purpose}): ${code}`);
        printed = at;
      }
      return answer;
    },
    { overrideGlobalObjects: false },
  );

  load().then((bank) => console.info(bank.greeting), console.error);
  return (request, response, next) => (served.test(request.url ?? "") ? listener(request, response) : next());
}
