import { observer } from "mobx-react-lite";
import { useEffect } from "react";
import { format } from "@/framework/base-models/formatters";
import { useDashboard } from "@/framework/component";
import { unlessFailed } from "@/framework/elements/api/calls/unless-failed";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { fetchOwnParty } from "./model";

/** Says below the heading whose data the screen shows. `text` has a place for the party's number. */
export const PartyHeader = observer(({ text }: { text: string }) => {
  const dashboard = useDashboard();
  const { value } = useReading(async () => (await unlessFailed(fetchOwnParty)) ?? null);
  useEffect(() => {
    if (value) dashboard.headerCaption = `${value.personalDetails.fullName}, ${format(text, { partyId: value.id.displayValue })}`;
  }, [dashboard, value, text]);
  return null;
});
