import { format } from "@/base-models/formatters";
import { bundle } from "@/resources/bundle";

const nls = bundle("message-places", {
  unknown: '"{name}" isn\'t a data attribute: the message would have a gap there.',
});

interface Message {
  texts: readonly (string | undefined)[];
  attributes?: readonly { name: string }[];
}

const unknownIn = ({ texts, attributes = [] }: Message): string[] =>
  texts
    .flatMap((text = "") => [...text.matchAll(/\{([^{}]+)\}/g)].map(([, name]) => name!))
    .filter((name) => !attributes.some((attribute) => attribute.name === name));

/**
 * Returns an error if a message contains a placeholder for which there is no data attribute. Placeholders that were unknown in `before`,
 * too, are accepted, as the bank may fill them in itself.
 */
export function unknownPlace(message: Message, before?: Message): string | undefined {
  const known = before ? unknownIn(before) : [];
  const unknown = unknownIn(message).find((name) => !known.includes(name));
  return unknown && format(nls.unknown, { name: unknown });
}
