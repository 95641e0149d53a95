import { Anchor } from "@mantine/core";
import { isPage } from "@/base-models/is-page";
import { nls } from "./epi-transaction.texts";

/** Leads to what a tax office says of its challan. */
export const challanLink = (address: string | undefined) =>
  address && isPage(address) ? (
    <Anchor href={address} target="_blank" rel="noreferrer">
      {nls.common.viewDetails}
    </Anchor>
  ) : undefined;
