import { createPublicKey, generateKeyPairSync, sign, verify } from "node:crypto";

/** The hardware key of the computer on which the sandbox runs. Everyone who tries out the app there signs with it. */
const key = generateKeyPairSync("ec", { namedCurve: "P-256" });

/** The public key and serial number of the key's certificate. */
export const signingKey = {
  customer: key.publicKey.export({ format: "der", type: "spki" }).toString("base64"),
  serialNumber: "4C1F09B27A",
};

export const signed = (text: string): string => sign("sha256", Buffer.from(text), key.privateKey).toString("base64");

/** True if a certificate's key has signed exactly this text. */
export const hasSigned = (customer: string, text: string, signature: string): boolean =>
  verify(
    "sha256",
    Buffer.from(text),
    createPublicKey({ key: Buffer.from(customer, "base64"), format: "der", type: "spki" }),
    Buffer.from(signature, "base64"),
  );
