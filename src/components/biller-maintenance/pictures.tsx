import { Image } from "@mantine/core";
import { fetchPicture } from "@/framework/elements/api/calls/contents";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { useReading } from "@/framework/elements/api/calls/use-reading";

/** The pictures that the bank takes: not 102,400 bytes, as elsewhere. */
export const images = { types: ["png", "jpg", "jpeg", "gif"], maxSize: 100_000 };

interface Props {
  id: string;
  /** What it shows. */
  name: string;
  height?: string;
}

/** A picture that the bank keeps. */
export function Kept({ id, name, height = "4rem" }: Props) {
  const picture = useReading(() => fetchPicture(id));
  return (
    <Loaded reading={picture} placeholder={null}>
      {(address) => <Image src={address} alt={name} h={height} w="auto" />}
    </Loaded>
  );
}
