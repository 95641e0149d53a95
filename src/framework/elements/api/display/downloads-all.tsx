import { Text } from "@mantine/core";
import { nls } from "@/resources/nls/downloads";

interface Props {
  found?: readonly object[];
  all: readonly object[];
}

/**
 * Says that the download includes the full list, if the list on the screen is filtered. The bank makes the document and doesn't know the
 * filter.
 */
export const DownloadsAll = ({ found = [], all }: Props) =>
  found.length < all.length && (
    <Text size="sm" mb="xs">
      {nls.wholeList}
    </Text>
  );
