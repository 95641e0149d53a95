/*
 * Puts together the page of one submitted application from its `Tracked` model: the summary, a
 * notice while a co-applicant's answer is awaited, the pending actions, and the details. The
 * primary applicant can also cancel an open application, which removes it through the service and
 * then shows a dialog that leads away from the page. Whether it was cancelled is the only state
 * kept here; the rest is observed on the model.
 */
import { Button } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { format } from "@/base-models/formatters";
import { baseService } from "@/base-models/service-base";
import { useDashboard } from "@/framework/component";
import { ConfirmAction } from "@/framework/elements/api/display/confirm-action";
import { Modal } from "@/framework/elements/api/display/modal";
import { OutcomeBanner } from "@/framework/elements/api/display/outcome-banner";
import type { TrackedKeys } from "@/records/applications";
import { nls as generic } from "@/resources/nls/generic";
import { PendingActions } from "../application-dashboard-actions/application-dashboard-actions";
import { ApplicationSections } from "../application-dashboard-view/application-dashboard-view";
import { ApplicationSummary } from "../application-summary/application-summary";
import type { Tracked } from "../tracked";
import { nls } from "./texts";
import { Unregistered } from "./unregistered";

/**
 * Picks the two keys out of its argument, since the caller passes the whole `Tracked` model.
 */
const withdrawApplication = ({ submissionId, applicationId }: TrackedKeys) =>
  baseService.remove({ url: "submissions/{submissionId}/applications/{applicationId}" }, { submissionId, applicationId });

/** Status of an application whose co-applicant hasn't agreed yet. Until then, the bank doesn't process it. */
const jointPending = "SUBMISSION_COMPLETED_JOINT_PENDING";

/** A submitted application with its pending actions and details, and a button to cancel it. */
export const ApplicationDashboard = observer(({ tracked }: { tracked: Tracked }) => {
  const { hideDetails } = useDashboard();
  const [isCancelled, setCancelled] = useState(false);
  const { progress, isPrimary, details, settings } = tracked;
  // Unknown progress counts as not open. A progress of 40 is open and 100 isn't; 0 is open only if
  // the settings let waiting applications be cancelled.
  const isOpen = progress !== undefined && progress < 100 && (progress > 0 || settings.cancelsWaiting);
  return (
    <>
      <ApplicationSummary tracked={tracked} />
      {tracked.status === jointPending &&
        (isPrimary ? (
          <Unregistered tracked={tracked} />
        ) : (
          <OutcomeBanner outcome="pending" title={nls.awaited}>
            {nls.answerByLink}
          </OutcomeBanner>
        ))}
      <PendingActions tracked={tracked} />
      <ApplicationSections tracked={tracked} />
      {isPrimary && isOpen && (
        <ConfirmAction
          label={nls.cancelApplication}
          heading={nls.cancelApplicationModelHeading}
          final
          yes={generic.common.yes}
          question={nls.cancelApplicationModelMessage}
          onClick={async () => {
            // If the removal is rejected, the next line isn't reached, so the dialog can't report
            // a success that didn't happen.
            await withdrawApplication(tracked);
            setCancelled(true);
          }}
        />
      )}
      {isCancelled && (
        <Modal title={nls.cancelApplication} size="sm" onClose={hideDetails}>
          <p>{format(nls.cancelApplicationSuccessMessage, { productType: details.productType })}</p>
          <Button onClick={hideDetails}>{nls.return}</Button>
        </Modal>
      )}
    </>
  );
});
