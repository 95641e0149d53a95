import { reading } from "@/base-models/calls/reading";
import { fetchList } from "@/base-models/service-base";
import product from "@/components/user-management/users-create/users-create.flow";
import { flow } from "@/framework/elements/api/forms/flow";
import { fetchKeptUserTypes } from "@/records/roles";
import type { UserProfile } from "@/records/users";

interface Preference {
  preferenceId: string;
  value?: string;
}

/** The kinds of user that the bank has its administrators of a role make. */
const fetchRolePreference = async (roleId: string): Promise<readonly string[]> =>
  (await fetchList<Preference, "rolePreferences/{roleId}">("rolePreferencesList", { url: "rolePreferences/{roleId}" }, { roleId }))
    .filter(({ value }) => value)
    .map(({ preferenceId }) => preferenceId);

async function fetchTypes(administrator: UserProfile) {
  const [role] = administrator.roles; // not every bank tells it
  const [types, wanted] = await Promise.all([fetchKeptUserTypes(administrator), role ? fetchRolePreference(role) : undefined]);
  return types.filter(({ value }) => !wanted || wanted.includes(value));
}

/** The bank keeps the user IDs of its staff apart, and wants theirs entered and looked for anew after each look at the review. */
export default flow({
  ...product.rules,
  initialValues: (params) => ({
    ...product.rules.initialValues(params),
    staffPrefix: "ADMIN_",
    types: reading(() => fetchTypes(params.administrator)),
  }),
  opened(form) {
    if (form.userType === "administrator") form.username = "";
    return product.rules.opened!(form);
  },
});
