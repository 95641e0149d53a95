import { reading } from "@/base-models/calls/reading";
import type { Identifier } from "@/base-models/values";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { Review } from "@/framework/elements/api/forms/review";
import { type ComponentParams, screen } from "@/framework/screen";
import { nls } from "../sweep-in-instruction.texts";
import { fetchSweepInInstructionslist } from "./model";

const { labels } = nls;

interface Link {
  accountId: Identifier;
  /** The provider of a new link. If a link is to be deleted, its `instructionNo` is there instead. */
  providerAccountId?: Identifier;
  instructionNo?: string;
}

async function readProvider({ accountId, providerAccountId, instructionNo }: Link) {
  const links = providerAccountId ? [] : await fetchSweepInInstructionslist(accountId.value);
  return { provider: providerAccountId ?? links.find(({ instructionNumber }) => instructionNumber === instructionNo)?.providerAccountId };
}

/** One link, as its approver sees it. Links that were requested together are separate requests. */
export default screen(
  ({ params: { data } }: ComponentParams<{ data: Link }>) => ({ data, found: reading(() => readProvider(data)) }),
  ({ data, found }) => (
    <Loaded reading={found}>
      {({ provider }) => (
        <Review
          transactionName={nls.title}
          rows={[
            { label: labels.sourceAcct, value: data.accountId },
            { label: labels.providerAcct, value: provider },
          ]}
        />
      )}
    </Loaded>
  ),
  { reads: "found" },
);
