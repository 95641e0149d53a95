import { observer } from "mobx-react-lite";
import { useEffect } from "react";
import { format, joinTexts } from "@/base-models/formatters";
import { useDashboard } from "@/framework/component";
import { useOwnParty } from "./own-party";

/** Shows the company's name and party number below the heading. `text` has a placeholder for the number. */
export const PartyHeader = observer(({ text }: { text: string }) => {
  const dashboard = useDashboard();
  const party = useOwnParty();
  useEffect(() => {
    dashboard.headerCaption = party
      ? joinTexts([party.personalDetails.fullName, format(text, { partyId: party.id.displayValue })])
      : "\u00a0"; // reserves the line
  }, [dashboard, party, text]);
  return null;
});
