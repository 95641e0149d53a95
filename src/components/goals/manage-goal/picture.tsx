import { observable } from "mobx";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { uploadOnce } from "@/framework/elements/api/calls/contents";
import { field } from "@/framework/elements/api/fields/field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { nls as form } from "@/resources/nls/form";
import { nls as generic } from "@/resources/nls/generic";
import { nls as creation } from "../create-goal/texts";
import { ImageUpload } from "../image-upload";
import { updateGoal } from "../model";
import type { PartProps } from "./manage-goal.screen";
import { nls } from "./texts";

/** Another picture for the goal. */
export const GoalPicture = observer(({ goal, run }: PartProps) => {
  const [entered] = useState(() => observable({ picture: null as File | null }, {}, { deep: false }));
  const save = async () => {
    const { contentId } = await uploadOnce(entered.picture!);
    await run(updateGoal(goal.id, { contentId: { value: contentId.value } }), nls.manageGoal.updated);
  };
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
