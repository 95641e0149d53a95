import { getInstance } from "./platform";
import { addressOfRequest } from "./service/address";

type Fields = Readonly<Record<string, string | number>>;

/** An outside page with what it is told by a form, so that nothing of it stands in an address. */
export interface Posted {
  address: string;
  fields: Fields;
}

/** Sends hidden fields, in their order, to an address: into a frame, a new window ("_blank") or in the page's place. */
export function submitForm({ address, fields }: Posted, target = "_self"): void {
  const form = Object.assign(document.createElement("form"), { method: "post", action: address, target, rel: "noopener" });
  for (const [name, value] of Object.entries(fields))
    form.append(Object.assign(document.createElement("input"), { type: "hidden", name, value }));
  document.body.append(form);
  form.submit();
  form.remove();
}

/** Leaves the page by a form to the bank. What the bank answers takes the page's place. */
export async function postForm(url: string, fields: Fields): Promise<void> {
  const server = (await getInstance()).callBehaviour("getServerURL");
  submitForm({ address: server + addressOfRequest({ url }), fields });
}
