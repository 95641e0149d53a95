import { configuration } from "@/base-models/constants/constants";
import { dayFromToday } from "@/base-models/dates";
import { showMessages } from "@/base-models/messages";
import type { Request } from "@/base-models/request";
import { type AddressValues, fillAddress } from "./address";
import { pending } from "./pending";
import { asFailedCall, askBank } from "./reply";

/** Reads one of the app's own JSON documents by its name. */
export async function readDocument(request: Request, values?: AddressValues): Promise<object> {
  const folder = ["json", configuration.jsonContext].filter(Boolean).join("/");
  const reply = await pending(
    askBank(`${folder}/${fillAddress(request.url, values)}.json`, { method: "GET", cache: "default" }),
    request.selfLoader,
  );
  if (reply.ok) return reply.responseJSON!;
  if (request.showMessage !== false) showMessages(reply);
  const failed = asFailedCall(reply);
  request.error?.(failed);
  throw failed;
}

/** Reads a document of sample data. Its dates are relative to the current day: "today", "today+6". */
export async function readSample(request: Request): Promise<object> {
  return JSON.parse(
    JSON.stringify(await readDocument(request)).replace(/"today([+-]\d+)?"/g, (_, ahead = 0) => `"${dayFromToday(Number(ahead))}"`),
  );
}
