import { format } from "@/base-models/formatters";
import { showMessages } from "@/base-models/messages";
import { CapacitorHttp, Directory, FileOpener, Filesystem, Share } from "@/base-models/plugins/shell";
import { FailedCall } from "@/base-models/request";
import { fileName, isRefusal, isWebPage } from "./download";
import type { Common } from "./index";
import { nls } from "./stop";

/** On Android, apps can't save files anywhere else where users find them. */
const directory = Directory.Documents;

/** Saves a document in the phone's documents folder and opens it. */
export const downloadFile: Common["downloadFile"] = async ({ url, type = "GET", data, headers }, token, failed) => {
  const call = { url, method: type, data, headers: { ...headers, ...(token && { "x-nonce": token }), "User-Agent": "KVL-Authentication" } };
  const answer = await CapacitorHttp.request({ ...call, responseType: "blob" }).catch(() => null);
  const header = (name: string) =>
    Object.entries(answer?.headers ?? {}).find(([key]) => key.toLowerCase() === name.toLowerCase())?.[1] ?? null;
  const record = typeof answer?.data === "object" ? answer.data : undefined;
  if (answer?.status !== 200) return failed(new FailedCall(answer?.status ?? 0, record, header));
  if (record && isRefusal(record)) return failed(new FailedCall(400, record, header));

  const contentType = header("Content-Type") ?? "application/pdf";
  const given = fileName(header("Content-Disposition"));
  if (!answer.data || isWebPage(contentType, given)) return failed(new FailedCall(502, undefined, header));
  const name = given ?? `document.${contentType.split(/[/;]/)[1]}`;
  await keep(answer.data, name, contentType).catch(failed);
};

export const saveDocument = async (document: Blob, name: string): Promise<void> =>
  keep(await contentOf(document), name, document.type).catch(tell);

export async function share({ picture, ...rest }: Parameters<Common["share"]>[0]): Promise<void> {
  const file = picture && { directory: Directory.Cache, path: picture.name, data: await contentOf(picture) };
  const files = file && [await write(file).catch(tell)];
  await Share.share({ ...rest, files }).catch(() => {}); // the user has cancelled
}

async function contentOf(file: Blob): Promise<string> {
  const reader = new FileReader();
  const read = new Promise((done) => reader.addEventListener("load", done));
  reader.readAsDataURL(file);
  await read;
  return (reader.result as string).split(",")[1]!;
}

async function keep(data: string, name: string, contentType: string): Promise<void> {
  const free = await freePath(name);
  const filePath = await write({ directory, path: free, data, recursive: true });
  const type = contentType.split(";")[0]!; // the phone chooses an app by this type
  await FileOpener.open({ filePath, contentType: type }).catch(() => showMessages(null, [format(nls.saved, { name: free })], "INFO"));
}

/** Returns a name that isn't taken yet, such as "june (1).pdf": documents of several accounts may have the same name. */
async function freePath(wanted: string): Promise<string> {
  let path = wanted;
  const isTaken = () =>
    Filesystem.stat({ directory, path }).then(
      () => true,
      () => false,
    );
  for (let copy = 1; await isTaken(); copy++) path = wanted.replace(/(\.[^./]*)?$/, ` (${copy})$1`);
  return path;
}

/** Writes a file. Fails with a message for the user, as the phone may have no space left or not let the app save files. */
async function write(file: Parameters<typeof Filesystem.writeFile>[0]): Promise<string> {
  try {
    return (await Filesystem.writeFile(file)).uri;
  } catch {
    throw new FailedCall(0, { message: { detail: nls.notSaved, type: "ERROR" } });
  }
}

function tell(failure: FailedCall): never {
  showMessages(failure);
  throw failure;
}
