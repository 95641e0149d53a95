import { configuration } from "@/base-models/constants/constants";
import { shellDevice } from "./device";
import { QueryParams } from "./page";
import { baseService } from "./service-base";

type Pages = Record<string, string>;

const fetchPages = (module: string): Promise<Pages> =>
  baseService.fetchJSON({ url: "webhelpMappings/{module}", showMessage: false, selfLoader: true }, { module });

/** The help pages by topic, for each module that was requested. */
const pagesByModule = new Map<string, Pages>();

async function pageIn(module: string, topic: string): Promise<string | undefined> {
  if (!pagesByModule.has(module)) pagesByModule.set(module, await fetchPages(module));
  return pagesByModule.get(module)![topic];
}

/** Opens the help page about a topic or, if there is none, the introduction. */
export async function openWebHelpWindow(topic: string): Promise<void> {
  const module = QueryParams.get("module");
  const page = module && (await pageIn(module, topic).catch(() => ""));
  resolveBrowser(`${configuration.webHelpPath}webhelp/Content/quma/${page || "qumaintroduction.htm"}`);
}

/** Opens a page outside the app. On an iPhone, the shell has a browser for that. */
async function resolveBrowser(address: string): Promise<void> {
  if (shellDevice !== "IOS") window.open(address, "_blank", "noopener");
  else (await import("@/base-models/plugins/shell")).Browser.open({ url: new URL(address, location.href).href });
}
