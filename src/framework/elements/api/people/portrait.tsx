import { Avatar } from "@mantine/core";
import { useEffect, useState } from "react";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import type { Identifier } from "@/base-models/values";
import { fetchPictures } from "../calls/contents";

type Receive = (address: string | undefined) => void;
let waiting = new Map<string, Receive[]>();

/** Collects the pictures that a page needs at the same time, so that they are read in one request. */
function ask(id: string, receive: Receive): void {
  if (!waiting.size) setTimeout(readAll);
  waiting.set(id, [...(waiting.get(id) ?? []), receive]);
}

async function readAll(): Promise<void> {
  const present = waiting;
  waiting = new Map();
  const found = await unlessFailed(() => fetchPictures([...present.keys()])); // the initials are shown instead
  for (const [id, receivers] of present) for (const receive of receivers) receive(found?.get(id));
}

/** The first letters of a name's first two words. */
export const initialsOf = (name: string): string =>
  name
    .split(/\s+/)
    .flatMap((word) => word.match(/[\p{L}\p{N}]/u) ?? [])
    .slice(0, 2)
    .join("")
    .toUpperCase();

type Picture = Pick<Identifier, "value">;

interface Props {
  name: string;
  /** The picture as stored at the bank. In a list, the first one that exists is shown. */
  picture?: Picture | null | readonly (Picture | null | undefined)[];
  /** The picture's text for screen readers. Without it, the picture is hidden from them, as the name is next to it. */
  alt?: string;
  size?: "sm" | "md" | "lg";
}

/** A person's picture, or the initials if there is none. */
export function Portrait({ name, picture, alt, size = "sm" }: Props) {
  const id = [picture].flat().find((one) => one?.value)?.value;
  const [source, setSource] = useState<string>();
  useEffect(() => {
    let receive: typeof setSource | undefined = setSource;
    setSource(undefined);
    if (id) ask(id, (address) => receive?.(address));
    return () => {
      receive = undefined;
    };
  }, [id]);
  return (
    <Avatar src={source} alt={alt} size={size} aria-hidden={!alt || !source}>
      {initialsOf(name)}
    </Avatar>
  );
}
