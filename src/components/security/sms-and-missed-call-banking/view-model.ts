import { type ComponentParams, viewModel } from "@/framework/screen";
import { smsbankingpinRegistration, smsbankingpinRegistrationRead } from "./model";
import { nls } from "./texts";

export const smsAndMissedCallBanking = ({ dashboard }: ComponentParams) =>
  viewModel({
    smsBanking: false,
    missedCallBanking: false,

    async opened() {
      dashboard.headerName = nls.header;
      const { pinRegistrationDTO } = await smsbankingpinRegistrationRead();
      this.smsBanking = pinRegistrationDTO?.smsBankingEnabled ?? false;
      this.missedCallBanking = pinRegistrationDTO?.missedCallEnabled ?? false;
    },
    changeSmsBanking(smsBankingEnabled: boolean) {
      return smsbankingpinRegistration({ smsBankingEnabled });
    },
    changeMissedCallBanking(missedCallEnabled: boolean) {
      return smsbankingpinRegistration({ missedCallEnabled });
    },
  });
