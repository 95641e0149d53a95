/*
 * Shows one of two forms for the same view model, depending on `mapped.isEdit`. In the first, the
 * user chooses modules and, for an internal role, touch points. Submitting it runs
 * `mapEntitlements`, which reads the transactions and switches to the second form, where
 * entitlements are ticked and saved. The ticks go straight into the sets in `mapped.held`, one for
 * each touch point.
 */
import { Button, Stack } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { nls as groups } from "@/components/access-point-group/access-point-group.texts";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { ConfirmAction } from "@/framework/elements/api/display/confirm-action";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TreeField } from "@/framework/elements/api/fields/tree-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { NavBar } from "@/framework/elements/api/links/nav-bar";
import { nls as generic } from "@/resources/nls/generic";
import { nls } from "./authorization.texts";
import { EntitlementTable } from "./entitlement-table";
import type { RoleMapping } from "./mapping";

const texts = nls.common;

/** The form for a role's entitlements. The user chooses modules and touch points first, then the transactions for each touch point. */
export const MappingForm = observer(({ vm }: { vm: RoleMapping }) => {
  const role = (
    <PageSection>
      <Rows rows={[{ label: texts.appRoleName, value: vm.roleName }]} />
    </PageSection>
  );
  // The Edit button only sets the flag back and keeps all ticks. Those of a touch point are lost
  // only once the first form is submitted without it.
  return vm.mapped.isEdit ? (
    <FormPage sendsNothing submit={texts.mapTransaction} onSubmit={vm.mapEntitlements}>
      {role}
      <Loaded reading={vm.choices} needed>
        {({ modules, touchPoints }) => (
          <FormSection heading={texts.accessPoint}>
            <TreeField label={texts.moduleName} required options={modules} {...field(vm.mapped, "modules")} />
            {vm.isInternal && (
              <TreeField
                label={groups.accessPointGroup.accessPoints}
                required
                options={touchPoints}
                {...field(vm.mapped, "selectedAccessPoint")}
              />
            )}
          </FormSection>
        )}
      </Loaded>
    </FormPage>
  ) : (
    <FormPage
      sendsNothing
      submit={generic.common.save}
      onSubmit={vm.save}
      more={
        <Button variant="default" size="md" onClick={() => (vm.mapped.isEdit = true)}>
          {generic.common.edit}
        </Button>
      }
    >
      {role}
      <Loaded reading={vm.choices} needed>
        {() => <MappedTransactions vm={vm} />}
      </Loaded>
    </FormPage>
  );
});

const MappedTransactions = observer(({ vm }: { vm: RoleMapping }) => (
  <Loaded reading={vm.areas} needed>
    {(areas) => {
      const { current, tabs } = vm;
      // There may be no set, for instance if an internal role has no touch point to show and
      // `current` is therefore empty. No table is drawn then.
      const held = vm.mapped.held.get(current);
      // The key gives each touch point a table of its own. Without it, the rows opened for one
      // touch point would stay open for the next.
      const table = held && <EntitlementTable key={current} areas={areas} held={held} editable />;
      // An external role has a single set of entitlements, so there is nothing to switch between
      // or copy from.
      if (!vm.isInternal) return table;
      // The current touch point isn't offered as a source for itself. With tabs A and B and A
      // open, only B can be chosen, and with a single tab the whole section is left out. Copying
      // replaces the ticks of the open tab, it doesn't add to them, hence the question before it.
      const others = tabs.filter(({ id }) => id !== current);
      return (
        <NavBar label={texts.accessPoint} options={tabs} value={current} onChange={(id) => (vm.selectedItem = id)}>
          <Stack gap="lg">
            {others.length > 0 && (
              <FormSection>
                <SelectField
                  label={texts.copyDataHeader}
                  options={others.map(({ id, label }) => ({ value: id, label }))}
                  {...field(vm, "copyFrom")}
                />
                {vm.copyFrom && (
                  <ConfirmAction label={texts.copyDataHeader} question={texts.copyDataMessage} onClick={vm.replicateDatasource} />
                )}
              </FormSection>
            )}
            {table}
          </Stack>
        </NavBar>
      );
    }}
  </Loaded>
));
