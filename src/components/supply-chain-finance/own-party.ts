import { unlessFailed } from "@/base-models/calls/unless-failed";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { fetchOwnParty } from "@/records/parties";

/** Returns the user's company. Undefined while it's loading, and null if it can't be read. */
export const useOwnParty = () => useReading(async () => (await unlessFailed(fetchOwnParty)) ?? null).value;
