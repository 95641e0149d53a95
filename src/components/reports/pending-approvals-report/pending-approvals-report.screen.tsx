import { baseService } from "@/framework/base-models/service-base";
import type { UserData } from "@/framework/dashboard-context";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { fetchOwnParty } from "@/records/parties";
import type { ReportParams } from "../parameter-screen";
import { PartyParameters } from "../party-parameters";

const fetchMe = (): Promise<UserData> => baseService.fetch({ url: "me" });

/** The party is the one that the bank has on record for the user. */
export default screen(
  ({ rootModel: values }: ComponentParams<object, ReportParams>) =>
    viewModel({
      values,
      isKnown: false,
      async opened() {
        const { userProfile } = await fetchMe();
        if (!userProfile?.partyId?.value) return;
        values.partyId = userProfile.partyId.displayValue;
        values.partyName = (await fetchOwnParty()).personalDetails.fullName;
        this.isKnown = true;
      },
    }),
  (vm) => <PartyParameters values={vm.values} isKnown={vm.isKnown} />,
);
