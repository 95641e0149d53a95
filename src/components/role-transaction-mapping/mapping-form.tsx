import { Button } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { ConfirmAction } from "@/framework/elements/api/display/confirm-action";
import { ChecksField } from "@/framework/elements/api/fields/checks-field";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { NavBar } from "@/framework/elements/api/links/nav-bar";
import { nls as generic } from "@/resources/nls/generic";
import { nls } from "./authorization.texts";
import { EntitlementTable } from "./entitlement-table";
import type { RoleMapping } from "./mapping";

const texts = nls.common;

/** First modules and touch points, then the transactions of each. */
export const MappingForm = observer(({ vm }: { vm: RoleMapping }) =>
  vm.isEdit ? (
    <FormPage submit={texts.mapTransaction} onSubmit={vm.mapEntitlements}>
      <FormSection heading={texts.accessPoint}>
        <ChecksField label={texts.moduleName} required options={vm.moduleName.value ?? []} {...field(vm, "modules")} />
        {vm.isInternal && (
          <ChecksField
            label={texts.accessType}
            required
            options={vm.touchPoints.value?.map(({ id, description }) => ({ value: id, label: description })) ?? []}
            {...field(vm, "selectedAccessPoint")}
          />
        )}
      </FormSection>
    </FormPage>
  ) : (
    <FormPage
      submit={generic.common.save}
      onSubmit={vm.save}
      more={
        <Button variant="default" size="md" onClick={() => (vm.isEdit = true)}>
          {generic.common.edit}
        </Button>
      }
    >
      <Loaded reading={vm.areas} needed>
        {(areas) => {
          const held = vm.held.get(vm.selectedItem);
          const table = held && <EntitlementTable key={vm.selectedItem} areas={areas} held={held} editable />;
          const others = vm.tabs.filter(({ id }) => id !== vm.selectedItem);
          if (!vm.isInternal) return table;
          return (
            <NavBar label={texts.accessPoint} options={vm.tabs} {...field(vm, "selectedItem")}>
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
            </NavBar>
          );
        }}
      </Loaded>
    </FormPage>
  ),
);
