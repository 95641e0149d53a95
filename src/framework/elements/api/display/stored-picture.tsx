import { Box, Image } from "@mantine/core";
import { fetchPicture } from "../calls/contents";
import { Unread } from "../calls/failed";
import { Loaded } from "../calls/loaded";
import { useReading } from "../calls/use-reading";

interface Props {
  id: string;
  /** A description for screen readers. */
  name: string;
  height?: string;
}

/** A picture that is stored at the bank. If it can't be loaded, an approver can still decide. */
export function StoredPicture({ id, name, height = "4rem" }: Props) {
  const picture = useReading(() => fetchPicture(id));
  return (
    <Unread value={null}>
      <Loaded reading={picture} placeholder={<Box h={height} />}>
        {(address) => <Image src={address} alt={name} h={height} w="auto" />}
      </Loaded>
    </Unread>
  );
}
