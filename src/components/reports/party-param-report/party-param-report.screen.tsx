import { configuration } from "@/base-models/constants/constants";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import type { ReportParams } from "../parameter-screen";
import { PartyParameters } from "../party-parameters";

/** The party that a report is about. It's given if the user belongs to a party in the current business unit. */
export default screen(
  ({ rootModel: values, dashboard }: ComponentParams<object, ReportParams>) =>
    viewModel({
      values,
      isKnown: false,
      opened() {
        const { accessibleEntityDTOs: entities = [], partyId } = dashboard.userData.userProfile ?? {};
        // Until the user chooses a business unit, the first one is the current one.
        const current = configuration.currentEntity || entities[0]?.entityId;
        const own = partyId?.displayValue && entities.find(({ entityId }) => entityId === current);
        if (!own) return;
        Object.assign(values, { partyId: own.userPartyRelationship?.partyId?.displayValue ?? "", partyName: own.partyName ?? "" });
        this.isKnown = true;
      },
    }),
  (vm) => <PartyParameters values={vm.values} isKnown={vm.isKnown} />,
);
