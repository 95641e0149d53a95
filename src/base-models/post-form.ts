import { getInstance } from "./platform";
import { addressOfRequest } from "./service/address";

type Fields = Readonly<Record<string, string | number>>;

/** An outside page and the data for it, which is sent in a form so that it doesn't appear in an address. */
export interface Posted {
  address: string;
  fields: Fields;
}

/**
 * Sends hidden fields to an address, in their order. The response opens in a frame, in a new window ("_blank") or, by default, in place of
 * this page.
 */
export function submitForm({ address, fields }: Posted, target = "_self"): void {
  const form = Object.assign(document.createElement("form"), { method: "post", action: address, target, rel: "noopener" });
  for (const [name, value] of Object.entries(fields))
    form.append(Object.assign(document.createElement("input"), { type: "hidden", name, value }));
  document.body.append(form);
  form.submit();
  form.remove();
}

/** Leaves the page by sending a form to the bank, whose response replaces it. */
export async function postForm(url: string, fields: Fields): Promise<void> {
  const server = (await getInstance()).callBehaviour("getServerURL");
  submitForm({ address: server + addressOfRequest({ url }), fields });
}
