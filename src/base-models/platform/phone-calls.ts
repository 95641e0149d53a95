import { shellDevice } from "@/base-models/device";
import { Capacitor } from "@/base-models/plugins/shell";
import { patience } from "@/base-models/service/reply";

/** A call as `fetch` hands it to the phone, which sends it by itself. */
interface PhoneCall {
  dataType?: string;
  data?: { fileName?: string }[];
}

interface Bridge {
  nativePromise(plugin: string, method: string, options?: PhoneCall): Promise<unknown>;
}

/**
 * Without them a call lasts for as long as the bank is silent: a session may still come of it, long after its login was given up.
 * An iPhone goes by the first alone.
 */
const times = { connectTimeout: patience, readTimeout: patience };

/**
 * The shell writes a file's name into a form as it stands: a quotation mark would end it, and is told as browsers tell it. Android's sends one byte for
 * each character, too: so each byte that the name has in UTF-8 is a character here.
 */
function nameForPhone(fileName: string): string {
  const name = fileName.replaceAll('"', "%22");
  return shellDevice === "ANDROID" ? String.fromCharCode(...new TextEncoder().encode(name)) : name;
}

/** Adds to the phone's calls what `fetch` can't tell it: when they end, but for uploads, and by which names it sends files. */
export function completeCalls(): void {
  const bridge = Capacitor as unknown as Bridge;
  const { nativePromise: send } = bridge;
  const completed = (call: PhoneCall): PhoneCall =>
    call.dataType === "formData"
      ? { ...call, data: call.data?.map((part) => (part.fileName ? { ...part, fileName: nameForPhone(part.fileName) } : part)) }
      : { ...times, ...call };
  bridge.nativePromise = (plugin, method, options) => send(plugin, method, plugin === "CapacitorHttp" ? completed(options!) : options);
}
