import { IconCreditCard, IconCreditCardOff, IconPasswordMobilePhone, IconReceipt } from "@tabler/icons-react";
import { baseService } from "@/base-models/service-base";
import type { AccountLink } from "@/components/accounts/account-links";
import type { Service } from "@/framework/elements/api/links/services";
import { links } from "../../dashboard/quick-links/links";
import { nls } from "./texts";

/** A link in the bank's document. Its texts are given by group and key, e.g. `casa.requestCheque`. */
interface LinkEntry {
  id: string;
  module: string;
  name: string;
  title?: string;
  taskCode?: string;
  type?: string;
}

type Texts = Record<string, Record<string, string>>;

function textAt(texts: Texts, path: string): string {
  const [group = "", key = ""] = path.split(".");
  return texts[group]![key] ?? "";
}

const icons: Record<string, Service["Icon"]> = {
  "card-statement": IconReceipt,
  "request-pin": IconPasswordMobilePhone,
  "block-card": IconCreditCardOff,
  ...Object.fromEntries(Object.values(links()).flatMap((set) => set.map(({ name, Icon }) => [name, Icon]))),
};

const linkOf = ({ id, name, title, taskCode, type }: LinkEntry, texts: Texts): AccountLink => ({
  name: id,
  label: textAt(texts, name),
  title: title && textAt(texts, title),
  Icon: icons[id] ?? IconCreditCard,
  taskCode,
  type,
});

/** Reads a set of links from one of the bank's documents. If there is no set of that name, returns the default one. */
export async function readLinks(document: string, texts: Texts, set: string): Promise<AccountLink[]> {
  const sets: Record<string, LinkEntry[]> = await baseService.fetchJSON({ url: document });
  return (sets[set] ?? sets.default ?? []).map((entry) => linkOf(entry, texts));
}

export const fetchLinks = (set: string): Promise<AccountLink[]> => readLinks("consolidated-listing", nls.quickLinks, set);
