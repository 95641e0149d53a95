/*
 * Loads the roles as choices and edits the child roles as rows with one ID each. The list needs
 * the choices before it can show, since they supply both the options and the name in a row's
 * summary. A row whose ID isn't among the choices shows the bare ID. The edited role is left out
 * of its own options; a new role's ID is empty, so nothing is left out.
 */
import { observer } from "mobx-react-lite";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { field } from "@/framework/elements/api/fields/field";
import { RowsField } from "@/framework/elements/api/fields/rows-field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { nls } from "../enterprise-role.texts";
import { fetchRoles } from "../enterprise-roles";
import type { EnteredRole } from "./entered";

/**
 * Reduces roles to pairs of ID and name. The form's review uses it too, to show names for saved
 * IDs.
 */
export const fetchChoices = async () =>
  (await fetchRoles()).map(({ enterpriseRoleId, enterpriseRoleName }) => ({
    value: enterpriseRoleId,
    label: enterpriseRoleName,
  }));

/** Lets staff choose the roles that an enterprise role includes, each only once. */
export const ChildRoleFields = observer(({ role }: { role: EnteredRole }) => (
  <Loaded reading={useReading(fetchChoices)} needed>
    {(choices) => (
      <RowsField<EnteredRole["children"][number]>
        label={nls.headers.mappedChildRoles}
        add={nls.headers.addAnother}
        newRow={() => ({ id: "" })}
        unique={({ id }) => id}
        duplicate={nls.errors.chidlRoleAlreadyExists}
        summary={({ id }) => choices.find(({ value }) => value === id)?.label ?? id}
        {...field(role, "children")}
      >
        {(row) => (
          <SelectField
            label={nls.fieldname.childRoles}
            required
            options={choices.filter(({ value }) => value !== role.enterpriseRoleId)}
            {...field(row, "id")}
          />
        )}
      </RowsField>
    )}
  </Loaded>
));
