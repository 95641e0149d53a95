import { getInstance } from "./platform";
import { addressOf } from "./service/address";

/** Leaves the page by a form of hidden fields, in their order. What the bank answers takes the page's place. */
export async function postForm(url: string, fields: Readonly<Record<string, string | number>>): Promise<void> {
  const server = (await getInstance()).callBehaviour("getServerURL");
  const form = Object.assign(document.createElement("form"), { method: "post", action: server + addressOf({ url }) });
  for (const [name, value] of Object.entries(fields))
    form.append(Object.assign(document.createElement("input"), { type: "hidden", name, value }));
  document.body.append(form);
  form.submit();
}
