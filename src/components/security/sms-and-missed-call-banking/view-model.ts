import { observable } from "mobx";
import type { ComponentParams } from "@/framework/screen";
import { nls } from "@/resources/nls/sms-and-missed-call-banking";
import { smsbankingpinRegistration, smsbankingpinRegistrationRead } from "./model";

export const smsAndMissedCallBanking = ({ dashboard }: ComponentParams) =>
  observable(
    {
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
    },
    {},
    { autoBind: true },
  );
