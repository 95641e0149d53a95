import { Anchor } from "@mantine/core";
import { isSafeUrl } from "@/base-models/is-safe-url";
import { nls } from "./epi-transaction.texts";

/** Links to the tax office's page about a challan. Undefined if there is no address or it isn't safe. */
export const challanLink = (address: string | undefined) =>
  address && isSafeUrl(address) ? (
    <Anchor href={address} target="_blank" rel="noreferrer">
      {nls.common.viewDetails}
    </Anchor>
  ) : undefined;
