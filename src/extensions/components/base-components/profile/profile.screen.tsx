/*
 * Extends the shared profile page with a section that shows the user ID and lets the user change
 * it. Two view models work side by side: the shared one drives the page, and the one from userId
 * drives the section and its two dialogs. The first dialog takes the new ID and closes on cancel
 * or a successful save. The second appears after the change, and both its button and closing it
 * sign the user out, because the new ID applies from the next login.
 */
import { Button } from "@mantine/core";
import { format } from "@/base-models/formatters";
import { ProfilePage } from "@/components/base-components/profile/profile-page";
import { nls as texts } from "@/components/base-components/profile/texts";
import { profile } from "@/components/base-components/profile/view-model";
import { Modal } from "@/framework/elements/api/display/modal";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { field } from "@/framework/elements/api/fields/field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { type ComponentParams, screen } from "@/framework/screen";
import { signOut } from "@/framework/session/sign-out";
import { nls as generic } from "@/resources/nls/generic";
import { nls } from "./texts";
import { userId } from "./user-id";

const bankProfile = (given: ComponentParams) => {
  const base = profile(given);
  // The shared model's opened is repeated at the top level, next to the two models, because the
  // screen receives this object and not base itself.
  return { base, id: userId(given.dashboard), opened: base.opened };
};

export default screen(bankProfile, ({ base, id }) => (
  <ProfilePage vm={base}>
    <PageSection
      heading={nls.userId}
      aside={
        <Button variant="subtle" size="compact-sm" aria-label={`${generic.common.edit} ${nls.userId}`} onClick={id.edit}>
          {generic.common.edit}
        </Button>
      }
    >
      {id.current}
    </PageSection>
    {id.editing && (
      <Modal title={nls.userId} onClose={id.cancel} size="sm">
        <FormPage onSubmit={id.save} onCancel={id.cancel} submit={texts.save}>
          <TextField
            label={nls.newUserId}
            required
            validator="USER_ID"
            autoComplete="off"
            autoCapitalize="none"
            spellCheck={false}
            autoFocus
            {...field(id, "entered")}
          />
        </FormPage>
      </Modal>
    )}
    {id.changed && (
      <Modal title={texts.confirm} onClose={signOut} size="sm">
        <p>{format(nls.changed, { userId: id.current })}</p>
        <Button onClick={signOut} data-autofocus>
          {texts.ok}
        </Button>
      </Modal>
    )}
  </ProfilePage>
));
