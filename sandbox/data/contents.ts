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

/** IDs of the pictures that customers have given to payees. */
export const portraits = { blue: openKey("9000000001"), sand: openKey("9000000002") };

/** ID of the invoice that was sent with an application for a letter of credit. */
export const proforma = openKey("9000000011");

export const contents = stored((): Content[] => [
  contentOf(parties.company.id.value, "Proforma invoice.txt", "text/plain", Buffer.from("40 bales of raw cotton"), proforma.value),
  pictureOf(parties.asha, portraits.blue.value, "blue", "2b6cb0"),
  pictureOf(parties.asha, portraits.sand.value, "sand", "b7791f"),
]);

/** The party IDs of visitors who have registered, by session. */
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

/**
 * True if the caller can read a file. Users of a party share their files, the bank's staff can read all, and everyone can read the bank's
 * own.
 */
export const isOpenTo = ({ owner }: Content, visit: Visit): boolean =>
  [ownerOf(visit), parties.bank.id.value].includes(owner) || visit.session!.user?.segment === "ADMIN";
