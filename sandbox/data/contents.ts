import type { BankContent } from "@/records/contents";
import { digits } from "../server/digits";
import type { Visit } from "../server/session";
import { stored } from "../server/state";
import { openKey, type Party, parties } from "./parties";
import { picture } from "./pictures";

/** An uploaded file or image. */
export interface Content extends Required<BankContent> {
  mimeType: string;
  /** The party whose users uploaded it, or the session of a visitor. */
  owner: string;
}

const pictureOf = (party: Party, id: string, name: string, colour: string): Content =>
  contentOf(party.id.value, `${name}.png`, "image/png", picture(colour), id);

/** Pictures that customers gave to those they pay, by the ids under which they were kept. */
export const portraits = { blue: openKey("9000000001"), sand: openKey("9000000002") };

/** Sent with the application for a letter of credit. */
export const proforma = openKey("9000000011");

export const contents = stored((): Content[] => [
  contentOf(parties.company.id.value, "Proforma invoice.txt", "text/plain", Buffer.from("40 bales of raw cotton"), proforma.value),
  pictureOf(parties.asha, portraits.blue.value, "blue", "2b6cb0"),
  pictureOf(parties.asha, portraits.sand.value, "sand", "b7791f"),
]);

/** Visitors who have registered, by their session, with the number of the party that they are. */
export const registeredIn = stored(() => new Map<string, string>());

export const ownerOf = ({ session }: Visit): string => session!.user?.party.id.value ?? registeredIn.get(session!.id) ?? session!.id;

export function keep(owner: string, title: string, mimeType: string, bytes: Buffer, id?: string): Content {
  const record = contentOf(owner, title, mimeType, bytes, id);
  contents.push(record);
  return record;
}

function contentOf(owner: string, title: string, mimeType: string, bytes: Buffer, id = digits(10)): Content {
  return { contentId: openKey(id), documentId: openKey(id), title, mimeType, content: bytes.toString("base64"), owner };
}

/** A party's users share what they uploaded, the bank's staff see all of it, and everybody sees what the bank itself put there. */
export const isOpenTo = ({ owner }: Content, visit: Visit): boolean =>
  [ownerOf(visit), parties.bank.id.value].includes(owner) || visit.session!.user?.segment === "ADMIN";
