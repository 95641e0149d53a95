import { unlessFailed } from "@/base-models/calls/unless-failed";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { fetchOwnParty } from "@/records/parties";

/** The reader's company, once it is known. */
export const useOwnParty = () => useReading(async () => (await unlessFailed(fetchOwnParty)) ?? null).value;
