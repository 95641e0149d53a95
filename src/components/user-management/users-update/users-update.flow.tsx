import type { Answer } from "@/framework/base-models/request";
import type { UserProfile } from "@/framework/dashboard-context";
import { flow } from "@/framework/elements/api/forms/flow";
import { nls as headers } from "@/resources/nls/user-management-headers";
import { type SentUser, type User, updateUser } from "../model";
import { UserFields } from "../user-fields";
import { formOf, readLists, recordOf, type UserForm } from "../user-form";
import { nls } from "../user-management.texts";
import { type NamedUser, named, userRows } from "../user-rows";

interface Params {
  user: User;
  administrator: UserProfile;
}

interface ChangedUser extends NamedUser {
  version: number;
}

/** Changes a user whom the bank has. */
export default flow<Params, UserForm & Params, ChangedUser, Answer>({
  heading: headers.updatepanel,
  transactionName: nls.info.transactionNameUpdate,
  banner: nls.info.addReviewHeaderMsg,
  start: ({ user, administrator }) => ({ ...formOf(user), user, administrator }),
  opened: readLists,
  fields: (form) => <UserFields form={form} />,
  request: async (form) => ({ ...(await named(await recordOf(form, form.administrator))), version: form.user.version }),
  kept: async (request) => ({ ...(await named(request as unknown as SentUser)), version: request.version }),
  rows: userRows,
  send: ({ user, version }) => updateUser({ ...user, version }),
});
