/*
 * Gets a document from the bank through the phone's HTTP plug-in, or from the app as a Blob, and
 * brings both to `keep` as base64 text. That writes the file and then opens it by the address it
 * was given. Failed calls and refusals end in `failed` before anything is written.
 */
import { shellDevice } from "@/base-models/device";
import { CapacitorHttp, Directory, FileOpener, Filesystem } from "@/base-models/plugins/shell";
import { FailedCall } from "@/base-models/request";
import { fileName, isRefusal } from "./download";
import type { Common } from "./index";

const folder = {
  ANDROID: { directory: Directory.ExternalStorage, path: "download/" },
  IOS: { directory: Directory.Documents, path: "" },
};

/** Saves a document in the phone's folder for them and opens it. */
export const downloadFile: Common["downloadFile"] = async ({ url, type = "GET", data, headers }, token, failed) => {
  const call = { url, method: type, data, headers: { ...headers, ...(token && { "x-nonce": token }), "User-Agent": "KVL-Authentication" } };
  const answer = await CapacitorHttp.request({ ...call, responseType: "blob" }).catch(() => null);
  // The plug-in returns headers as a plain object, so upper and lower case must be ignored here.
  const header = (name: string) =>
    Object.entries(answer?.headers ?? {}).find(([key]) => key.toLowerCase() === name.toLowerCase())?.[1] ?? null;
  // A document arrives as text, whereas an object is a JSON record that may hold a reason.
  const record = typeof answer?.data === "object" ? answer.data : undefined;
  if (answer?.status !== 200) return failed(new FailedCall(answer?.status ?? 0, record, header));
  if (record && isRefusal(record)) return failed(new FailedCall(400, record, header));

  const contentType = header("Content-Type") ?? "application/pdf";
  // Without a suggested name, "text/csv;charset=UTF-8" gives "document.csv".
  const name = fileName(header("Content-Disposition")) ?? `document.${contentType.split(/[/;]/)[1]}`;
  await keep(answer.data, name, contentType);
};

export async function saveDocument(document: Blob, name: string): Promise<void> {
  const reader = new FileReader();
  const read = new Promise((done) => reader.addEventListener("load", done));
  reader.readAsDataURL(document);
  await read;
  // A data URL has its base64 content after the comma.
  await keep((reader.result as string).split(",")[1]!, name, document.type);
}

async function keep(data: string, name: string, contentType: string): Promise<void> {
  const { directory, path } = folder[shellDevice || "ANDROID"];
  const { uri } = await Filesystem.writeFile({ directory, path: path + name, data, recursive: true });
  await FileOpener.open({ uri, contentType }).catch(() => {}); // without an app for its type it waits in its folder
}
