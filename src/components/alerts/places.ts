import { format } from "@/base-models/formatters";
import { bundle } from "@/resources/bundle";

const nls = bundle("message-places", {
  unknown: '"{name}" is none of the data attributes: the message would have a gap there.',
});

/** Says which name between braces stands for nothing that the bank would put there. */
export function unknownPlace(texts: readonly (string | undefined)[], attributes: readonly { name: string }[] = []): string | undefined {
  const names = texts.flatMap((text = "") => [...text.matchAll(/\{(\w+)\}/g)].map(([, name]) => name!));
  const unknown = names.find((name) => !attributes.some((attribute) => attribute.name === name));
  return unknown && format(nls.unknown, { name: unknown });
}
