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

/** Returns the types of users that administrators with this role are meant to create. */
const fetchRolePreference = async (roleId: string): Promise<readonly string[]> =>
  (await fetchList<Preference, "rolePreferences/{roleId}">("rolePreferencesList", { url: "rolePreferences/{roleId}" }, { roleId }))
    .filter(({ value }) => value)
    .map(({ preferenceId }) => preferenceId);

async function fetchTypes(administrator: UserProfile) {
  const [role] = administrator.roles; // not every bank returns the role
  const [types, wanted] = await Promise.all([fetchKeptUserTypes(administrator), role ? fetchRolePreference(role) : undefined]);
  return types.filter(({ value }) => !wanted || wanted.includes(value));
}

/**
 * Creates a user. This bank checks the user IDs of staff with a prefix, and they have to be entered and checked again each time the form is
 * shown.
 */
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
