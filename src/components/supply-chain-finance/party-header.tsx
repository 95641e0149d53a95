import { observer } from "mobx-react-lite";
import { useEffect } from "react";
import { format, joinTexts } from "@/base-models/formatters";
import { useDashboard } from "@/framework/component";
import { useOwnParty } from "./own-party";

/** Says below the heading whose data the screen shows. `text` has a place for the party's number. */
export const PartyHeader = observer(({ text }: { text: string }) => {
  const dashboard = useDashboard();
  const party = useOwnParty();
  useEffect(() => {
    dashboard.headerCaption = party
      ? joinTexts([party.personalDetails.fullName, format(text, { partyId: party.id.displayValue })])
      : "\u00a0"; // keeps the line's place
  }, [dashboard, party, text]);
  return null;
});
