import { Button } from "@mantine/core";
import { useDashboard } from "@/framework/component";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { clickGuard } from "@/framework/elements/api/calls/click-guard";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { nls } from "./texts";

interface Props {
  activationCode?: string | false;
  /** Without it the customer can't register now. */
  onRegister?: (() => unknown) | false;
  onDeregister?: (() => unknown) | false;
}

/** What the registration is for, how far it is, and what can be done next. */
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
