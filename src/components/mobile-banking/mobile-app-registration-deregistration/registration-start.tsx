import { Button } from "@mantine/core";
import { useDashboard } from "@/framework/component";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { clickGuard } from "@/framework/elements/api/calls/click-guard";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { nls } from "./texts";

interface Props {
  activationCode?: string | false;
  /** Undefined or false if the customer can't register now. */
  onRegister?: (() => unknown) | false;
  onDeregister?: (() => unknown) | false;
}

/** Explains the registration of the mobile app, shows its activation code if there is one, and offers to register or deregister. */
export const RegistrationStart = ({ activationCode, onRegister, onDeregister }: Props) => {
  const dashboard = useDashboard();
  return (
    <PageSection>
      {!onDeregister && (
        <>
          <p>{nls.description.first}</p>
          <p>{nls.description.second}</p>
        </>
      )}
      <Rows rows={[{ label: nls.activationCode, value: activationCode }]} />
      {activationCode && !onRegister && <Button onClick={() => dashboard.switchModule(dashboard.application)}>{nls.ok}</Button>}
      {onRegister && (
        <CallButton onClick={onRegister} {...clickGuard}>
          {nls.register}
        </CallButton>
      )}
      {onDeregister && (
        <CallButton onClick={onDeregister} {...clickGuard}>
          {nls.deregister}
        </CallButton>
      )}
    </PageSection>
  );
};
