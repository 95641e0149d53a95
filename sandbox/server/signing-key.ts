import { createPublicKey, generateKeyPairSync, sign, verify } from "node:crypto";

/** The hardware key in the computer on which the sandbox runs. Whoever tries the app out there signs with it. */
const key = generateKeyPairSync("ec", { namedCurve: "P-256" });

/** What the key tells of its certificate. */
export const signingKey = {
  customer: key.publicKey.export({ format: "der", type: "spki" }).toString("base64"),
  serialNumber: "4C1F09B27A",
};

export const signed = (text: string): string => sign("sha256", Buffer.from(text), key.privateKey).toString("base64");

/** Whether a certificate's key has signed this very text. */
export const hasSigned = (customer: string, text: string, signature: string): boolean =>
  verify(
    "sha256",
    Buffer.from(text),
    createPublicKey({ key: Buffer.from(customer, "base64"), format: "der", type: "spki" }),
    Buffer.from(signature, "base64"),
  );
