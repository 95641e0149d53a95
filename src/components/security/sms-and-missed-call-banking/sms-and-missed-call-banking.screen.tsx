import { Loaded } from "@/framework/elements/api/calls/loaded";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { field } from "@/framework/elements/api/fields/field";
import { SwitchField } from "@/framework/elements/api/fields/switch-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { ScreenButton } from "@/framework/elements/api/links/screen-button";
import { screen } from "@/framework/screen";
import { nls as pinTexts } from "../set-sms-banking-pin.texts";
import { nls } from "./texts";
import { smsAndMissedCallBanking } from "./view-model";

/** Settings for SMS and missed call banking. Each switch saves its change immediately. */
export default screen(
  smsAndMissedCallBanking,
  ({ registration }) => (
    <>
      <Loaded reading={registration}>
        {({ record, save }) => (
          <FormSection>
            <SwitchField label={nls.smsBanking} {...field(record, "smsBankingEnabled", save)} />
            <SwitchField label={nls.missedCallBanking} {...field(record, "missedCallEnabled", save)} />
          </FormSection>
        )}
      </Loaded>
      <PageSection heading={pinTexts.pinOptions}>
        <ScreenButton variant="default" to="set-sms-banking-pin">
          {pinTexts.setResetPin}
        </ScreenButton>
      </PageSection>
    </>
  ),
  { heading: nls.header, reads: "registration" },
);
