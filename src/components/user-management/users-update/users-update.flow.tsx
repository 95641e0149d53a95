/*
 * Builds the form for changing a user. The user is fetched anew before the form is filled, so that
 * changes start from what the bank holds. The request consists of userRecord's result, the version
 * that was read, and the phone systems to withdraw. For comparison, the stored user is fetched by
 * name and brought into the shape of a request by asSent.
 */
import type { Answer } from "@/base-models/request";
import { optionsOf } from "@/framework/elements/api/display/options";
import { CheckboxGroup } from "@/framework/elements/api/fields/checkbox-group";
import { field } from "@/framework/elements/api/fields/field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { fetchUser, type PhoneSystem, type SentUser, type User, type UserProfile } from "@/records/users";
import { nls as generic } from "@/resources/nls/generic";
import { oneUser, updateUser, type Withdrawn } from "../model";
import { UserFields } from "../user-fields";
import { formOf, readUserLists, type UserForm, userRecord } from "../user-form";
import { nls } from "../user-management.texts";
import { nls as headers } from "../user-management-headers.texts";
import { asSent, namesOf, type UserNames, userRows } from "../user-rows";

interface Params {
  user: User;
  administrator: UserProfile;
}

type ChangedUser = SentUser & Withdrawn & { version: number };

const { fieldname: labels } = nls;
const systems = optionsOf(nls.systems);
/**
 * Follows the order of the texts, not that of the known systems. An undefined list gives no
 * options, and a system without a text is left out.
 */
const among = (known: readonly PhoneSystem[] = []) => systems.filter(({ value }) => known.includes(value));

/** Changes an existing user. */
export default flow<Params, UserForm & Params & Withdrawn, ChangedUser, Answer, object, UserNames>({
  heading: headers.updatepanel,
  transactionName: nls.info.transactionNameUpdate,
  banner: nls.info.addReviewHeaderMsg,
  read:
    ({ user }) =>
    async () => ({ user: await fetchUser(user.username) }),
  // Both lists start empty, so no phone is withdrawn unless its system is ticked.
  initialValues: ({ user, administrator }) => ({
    ...formOf(user),
    user,
    administrator,
    deviceDeregistrationListOS: [],
    pushTokenDegistrationListOS: [],
  }),
  allowsMissing: true,
  opened: readUserLists,
  endpoint: ({ user }) => [oneUser, { userId: user.username }],
  fields: (form) => {
    // Each group of boxes depends on its own list, and the section appears if at least one of them
    // has entries. The double negation matters, as React would display a length of 0.
    const { registeredDeviceListOS: phones, registeredPushTokenListOS: notified } = form.user;
    return (
      <>
        <UserFields form={form} />
        {(!!phones?.length || !!notified?.length) && (
          <FormSection heading={headers.deviceRegistration}>
            {!!phones?.length && (
              <CheckboxGroup label={labels.disableDevices} options={among(phones)} {...field(form, "deviceDeregistrationListOS")} />
            )}
            {!!notified?.length && (
              <CheckboxGroup label={labels.disablePush} options={among(notified)} {...field(form, "pushTokenDegistrationListOS")} />
            )}
          </FormSection>
        )}
      </>
    );
  },
  buttons: { review: generic.common.save },
  // The version is that of the user the form was filled from, not one read while saving.
  request: async (form) => ({
    ...(await userRecord(form, form.administrator)),
    version: form.user.version,
    deviceDeregistrationListOS: form.deviceDeregistrationListOS,
    pushTokenDegistrationListOS: form.pushTokenDegistrationListOS,
  }),
  reviewData: namesOf,
  before: async ({ username }) => asSent(await fetchUser(username)),
  // The options are all systems, as the rows get only the request and the names, not the user's
  // registered phones.
  rows: (request, names) => [
    ...userRows(request, names),
    { heading: headers.deviceRegistration },
    { label: labels.disableDevices, value: request.deviceDeregistrationListOS, options: systems },
    { label: labels.disablePush, value: request.pushTokenDegistrationListOS, options: systems },
  ],
  send: updateUser,
});
