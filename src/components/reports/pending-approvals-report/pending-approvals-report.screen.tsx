import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { fetchOwnUser } from "@/records/own-user";
import { fetchOwnName } from "@/records/parties";
import type { ReportParams } from "../parameter-screen";
import { PartyParameters } from "../party-parameters";

/** The party that a report is about. It's given if the bank has a party on record for the user. */
export default screen(
  ({ rootModel: values }: ComponentParams<object, ReportParams>) =>
    viewModel({
      values,
      isKnown: false,
      async opened() {
        const { partyId } = await fetchOwnUser();
        if (!partyId.value) return;
        values.partyId = partyId.displayValue;
        values.partyName = await fetchOwnName();
        this.isKnown = true;
      },
    }),
  (vm) => <PartyParameters values={vm.values} isKnown={vm.isKnown} />,
);
