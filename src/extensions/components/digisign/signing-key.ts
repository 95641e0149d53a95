import { bankProperty } from "@/base-models/bank-property";
import { showMessages } from "@/base-models/messages";
import type { Request } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import { nls } from "./digital-signature-enroll.texts";

/** What the user's hardware key tells of its certificate. */
export interface DigitalKey {
  /** The public key, by which the bank checks signatures. */
  customer: string;
  serialNumber: string;
}

type Program = Pick<Request, "url" | "showMessage"> & { apiType: "external" };

/** Pages reach the key through a program on the user's own computer, whose address the bank knows. */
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
