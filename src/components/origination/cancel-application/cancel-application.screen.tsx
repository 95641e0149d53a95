/*
 * Asks why the user is cancelling and, once that is done, shows a confirmation in place of the
 * form. The view model holds the answers and the `cancelled` flag, and the view chooses between
 * form and confirmation by that flag alone. From the form the user can also go back to the
 * application, and from the confirmation to the home page.
 */
import { Button, Group } from "@mantine/core";
import { observable } from "mobx";
import { format } from "@/base-models/formatters";
import { baseService } from "@/base-models/service-base";
import { EmptyState } from "@/framework/elements/api/display/empty-state";
import { optionsOf } from "@/framework/elements/api/display/options";
import { CheckboxGroup } from "@/framework/elements/api/fields/checkbox-group";
import { field } from "@/framework/elements/api/fields/field";
import { TextArea } from "@/framework/elements/api/fields/text-area";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import type { Journey } from "../journey-model";
import { goHome } from "../leave";
import { nls } from "./texts";

/**
 * Taken from the texts, so a reason added there is accepted here without another change.
 */
type Reason = keyof typeof nls.reasons;

const cancelApplication = ({ rootModel: journey }: ComponentParams<object, Journey>) =>
  viewModel({
    journey,
    answers: observable({ reasons: [] as Reason[], remarks: "" }),
    cancelled: false,
    async cancel() {
      const { submissionId } = journey.application;
      // Before the application has an ID there is nothing at the bank to cancel, so just the
      // journey is told.
      if (submissionId) {
        const body = this.answers;
        await baseService.add({ url: "submissions/{submissionId}/cancellation", body }, { submissionId });
      }
      // This comes after the request on purpose: if the request throws, neither the journey nor
      // the flag changes, and the form stays with its answers.
      journey.cancelled();
      this.cancelled = true;
    },
    goHome: () => goHome(journey.application.userId),
  });

/** Cancels an application. This is shown instead of the current stage, which is unchanged if the user returns to it. */
export default screen(cancelApplication, ({ journey, answers, cancelled, cancel, goHome }) => {
  // An application may have no offer yet. The confirmation then uses the wording without a name.
  const offerName = journey.application.offer?.offerName;
  if (cancelled)
    return (
      <EmptyState title={offerName ? format(nls.cancelText, { offerName }) : nls.defaultCancelText}>
        <Group justify="center">
          <Button onClick={goHome}>{nls.homepage}</Button>
        </Group>
      </EmptyState>
    );
  // Passing `null` takes this screen away and brings the current stage back. Nothing is sent.
  const stay = (
    <Button variant="default" size="md" onClick={() => journey.showPluginComponent(null)}>
      {nls.returnApplication}
    </Button>
  );
  return (
    <FormPage heading={nls.headerName} submit={nls.cancelExit} onSubmit={cancel} onCancel={null} more={stay}>
      <FormSection help={nls.infoIcon}>
        <CheckboxGroup label={nls.cancelReason} options={optionsOf(nls.reasons)} {...field(answers, "reasons")} />
        <TextArea label={nls.plSpecify} maxLength={200} {...field(answers, "remarks")} />
      </FormSection>
    </FormPage>
  );
});
