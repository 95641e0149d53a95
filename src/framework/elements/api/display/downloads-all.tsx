import { Text } from "@mantine/core";
import { nls } from "@/resources/nls/downloads";

interface Props {
  found?: readonly object[];
  all: readonly object[];
}

/** Where a list is narrowed here, and the bank makes the document: it doesn't know of that. */
export const DownloadsAll = ({ found = [], all }: Props) =>
  found.length < all.length && (
    <Text size="sm" mb="xs">
      {nls.wholeList}
    </Text>
  );
