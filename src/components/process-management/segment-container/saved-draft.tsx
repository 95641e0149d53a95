/*
 * Tells the user that a facility's draft was saved, shows its number and offers two ways on, to
 * the application tracker or to the dashboard. It holds no state of its own, so closing it is up
 * to its opener, which learns of it through onClose.
 */
import { Button, Group } from "@mantine/core";
import { format } from "@/base-models/formatters";
import { nls } from "@/components/credit-facility/facility-origination-confirm/texts";
import { useDashboard } from "@/framework/component";
import { Modal } from "@/framework/elements/api/display/modal";
import { Rows } from "@/framework/elements/api/display/rows";
import { ScreenButton } from "@/framework/elements/api/links/screen-button";
import { bank } from "@/resources/bank";

/**
 * These texts belong to the confirmation page of a facility, so a change there also changes this
 * window.
 */
const texts = nls.loanConfirmation;

/** Confirms that the draft of an application for a facility is saved, and says where it can be continued. */
export function SavedDraft({ refId, onClose }: { refId: string; onClose: () => void }) {
  const dashboard = useDashboard();
  return (
    <Modal title={texts.thankYou} onClose={onClose} explained>
      <p>{texts.firstLine}</p>
      <p>{texts.secondLine}</p>
      <Rows rows={[{ label: texts.draftRefNumber, value: refId }]} />
      <p>{format(texts.forthLine, { number: bank.helpDesk })}</p>
      <Group>
        <ScreenButton to="application-tracker-film-strip">{texts.goToAppTracker}</ScreenButton>
        <Button variant="default" onClick={() => dashboard.switchModule()}>
          {texts.goToDashboard}
        </Button>
      </Group>
    </Modal>
  );
}
