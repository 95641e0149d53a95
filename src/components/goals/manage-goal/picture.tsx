/*
 * Lets the user choose a new picture for a goal and swaps it in when the form is sent. The order
 * matters: the file is uploaded, the goal is pointed to it, and only then may the former picture
 * be deleted. A failure in the first two steps therefore leaves the former picture in place.
 */
import { observable } from "mobx";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { dropContent, uploadOnce } from "@/framework/elements/api/calls/contents";
import { isCompleted } from "@/framework/elements/api/confirm-screen/transaction-status";
import { field } from "@/framework/elements/api/fields/field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { nls as form } from "@/resources/nls/form";
import { nls as generic } from "@/resources/nls/generic";
import { nls as creation } from "../create-goal/texts";
import { ImageUpload } from "../image-upload";
import { fetchCategories, updateGoal, type WholeGoal } from "../model";
import type { PartProps } from "./manage-goal.screen";
import { nls } from "./texts";

/**
 * Deletes a picture that a goal no longer has, unless it belongs to a category. Goals without a picture of their own show their category's.
 */
async function dropOwnPicture(contentId: string): Promise<void> {
  const categories = await fetchCategories({ status: "" }, { showMessage: false });
  // A category's picture may be in use by other goals, so it has to stay. If the categories can't
  // be read, the `await` above throws and nothing is deleted.
  if (!categories.some((category) => category.contentId?.value === contentId)) await dropContent(contentId);
}

async function replacePicture({ id, contentId: former }: WholeGoal, picture: File): Promise<void> {
  const { value } = (await uploadOnce(picture)).contentId;
  const answer = await updateGoal(id, { contentId: { value } });
  // Equal IDs mean that the goal still uses this content, and an update that isn't completed may
  // not have taken effect yet, so in both cases nothing is dropped. The clean-up isn't awaited, so
  // the user doesn't wait for it.
  if (former && former.value !== value && isCompleted(answer)) void unlessFailed(() => dropOwnPicture(former.value));
}

/** Replaces the goal's picture. */
export const GoalPicture = observer(({ goal, run }: PartProps) => {
  // With `deep: false`, MobX tracks the replacement of the file and stores the `File` object as it
  // is.
  const [entered] = useState(() => observable({ picture: null as File | null }, {}, { deep: false }));
  // The `!` relies on the field being required: the form must not be submitted while `picture` is
  // null.
  const save = () => run(replacePicture(goal, entered.picture!), nls.manageGoal.updated);
  return (
    <FormPage submit={generic.common.save} onSubmit={save} onCancel={null}>
      <FormSection>
        <ImageUpload
          label={nls.manageGoal.tabs.picture}
          required={form.missing}
          wrongType={creation.goal.account.wrongType}
          {...field(entered, "picture")}
        />
      </FormSection>
    </FormPage>
  );
});
