import { Anchor } from "@mantine/core";
import { isSafeUrl } from "@/base-models/is-safe-url";
import { nls } from "./epi-transaction.texts";

/** Leads to what a tax office says of its challan. */
export const challanLink = (address: string | undefined) =>
  address && isSafeUrl(address) ? (
    <Anchor href={address} target="_blank" rel="noreferrer">
      {nls.common.viewDetails}
    </Anchor>
  ) : undefined;
