import { shellDevice } from "@/base-models/device";
import { Capacitor } from "@/base-models/plugins/shell";
import { patience } from "@/base-models/service/reply";

/** A call that `fetch` passes to the phone, which then sends it. */
interface PhoneCall {
  dataType?: string;
  data?: { fileName?: string }[];
}

interface Bridge {
  nativePromise(plugin: string, method: string, options?: PhoneCall): Promise<unknown>;
}

/**
 * Time limits in ms. Without them, a call lasts until the bank responds, and a login could still start a session long after the user has
 * given it up. An iPhone uses only the first one.
 */
const times = { connectTimeout: patience, readTimeout: patience };

/**
 * Prepares a file's name for the phone shell, which puts it into a form unchanged. A quotation mark would end the name, so it's escaped as
 * browsers do it. Android's shell also sends one byte per character, so each byte of the name in UTF-8 becomes a character.
 */
function nameForPhone(fileName: string): string {
  const name = fileName.replaceAll('"', "%22");
  return shellDevice === "ANDROID" ? String.fromCharCode(...new TextEncoder().encode(name)) : name;
}

/** Adds to the phone's calls what `fetch` can't pass on: time limits, except for uploads, and the names of files. */
export function completeCalls(): void {
  const bridge = Capacitor as unknown as Bridge;
  const { nativePromise: send } = bridge;
  const completed = (call: PhoneCall): PhoneCall =>
    call.dataType === "formData"
      ? { ...call, data: call.data?.map((part) => (part.fileName ? { ...part, fileName: nameForPhone(part.fileName) } : part)) }
      : { ...times, ...call };
  bridge.nativePromise = (plugin, method, options) => send(plugin, method, plugin === "CapacitorHttp" ? completed(options!) : options);
}
