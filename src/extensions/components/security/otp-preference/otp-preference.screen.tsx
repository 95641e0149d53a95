import type { SettingsPage } from "@/components/security/generic-settings/view-model";
import { methods } from "@/components/security/otp-preference/otp-preference.screen";
import { nls } from "@/components/security/otp-preference/texts";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { ScreenButton } from "@/framework/elements/api/links/screen-button";
import { type ComponentParams, screen } from "@/framework/screen";

/** At this bank, a new delivery mode for codes only takes effect after a day. So users choose it on another screen, which explains that. */
export default screen(
  ({ rootModel: { payload } }: ComponentParams<object, SettingsPage>) => ({ payload }),
  ({ payload }) => (
    <PageSection heading={nls.heading.preferredDeliveryModeforOTP}>
      <Rows rows={[{ label: nls.dispatchMethod, value: payload.otpDeliveryMode ?? "SMS", options: methods }]} />
      <p>
        <small>{nls.note}</small>
      </p>
      <ScreenButton variant="default" to="otprequestmode">
        {nls.updatePreference}
      </ScreenButton>
    </PageSection>
  ),
);
