import { bankProperty } from "@/base-models/bank-property";
import { showMessages } from "@/base-models/messages";
import type { Request } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import { nls } from "./digital-signature-enroll.texts";

/** The details of the certificate on the user's hardware key. */
export interface DigitalKey {
  /** The public key, by which the bank checks signatures. */
  customer: string;
  serialNumber: string;
}

type Program = Pick<Request, "url" | "showMessage"> & { apiType: "external" };

/**
 * Calls the program on the user's computer through which pages reach the key. Its address is a setting of the bank. If the call fails, the
 * user sees a message.
 */
async function reach<T>(call: (program: Program) => Promise<T>): Promise<T> {
  const url = (await bankProperty("dayoneconfig", "SIGNING_PROGRAM_URL")) ?? "";
  try {
    return await call({ url, apiType: "external", showMessage: false });
  } catch (failed) {
    showMessages(null, [nls.noKey]);
    throw failed;
  }
}

export const readKey = (): Promise<DigitalKey> => reach((program) => baseService.fetch({ ...program }));

export const sign = (text: string): Promise<{ signedData: string }> =>
  reach((program) => baseService.add({ ...program, body: { text }, readOnly: true }));
