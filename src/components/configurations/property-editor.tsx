import { Button, Group, Stack } from "@mantine/core";
import { observable, toJS } from "mobx";
import { observer } from "mobx-react-lite";
import type { ReactNode } from "react";
import { reading } from "@/base-models/calls/reading";
import { format } from "@/base-models/formatters";
import type { Answer } from "@/base-models/request";
import { useDashboard } from "@/framework/component";
import type { Column } from "@/framework/elements/api/display/columns";
import { InfoDialog } from "@/framework/elements/api/display/confirm-dialog";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Table } from "@/framework/elements/api/display/table";
import { field } from "@/framework/elements/api/fields/field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { ScreenButton } from "@/framework/elements/api/links/screen-button";
import { type ComponentParams, type Screen, screen, viewModel } from "@/framework/screen";
import { type Changed, type Found, type Listed, listed, outcomeOf, type Property, type PropertyService } from "./model";
import { nls } from "./properties.texts";
import { PropertyDetails } from "./property-details";
import { type PropertyField, PropertyFields } from "./property-field";

/** The rules for editing one type of configuration. */
export interface EditorRules {
  service: PropertyService;
  fields: readonly PropertyField[];
  columns: readonly Column<Property>[];
  /** Returns the initial values of a new property. */
  create?: (category: string, others: readonly Property[]) => Property;
  /** Returns the category of a property, if the list contains several. */
  categoryOf?: (property: Property) => string;
  /** True if properties can't be added or deleted here. */
  fixedList?: boolean;
  heading?: string;
  /** True if a new property can have rules for its value. */
  customizable?: boolean;
  filterPlaceholder?: string;
  deleteQuestion?: string;
  /** The heading above a property's fields. */
  detailsHeading?: string;
  /** The label of the button that saves a change, if it isn't the usual one. */
  updateLabel?: string;
  /** True if the form for a new property has a button that clears it. */
  clearable?: boolean;
  nothing?: string;
  /** True if "Reset" restores the current state of the property, not that in the list. */
  resetsToPresent?: boolean;
}

interface CategoryParams {
  categoryId: string;
}

export type PropertyEditor = ReturnType<ReturnType<typeof propertyEditor>>;

export const propertyEditor =
  ({ service, create, categoryOf, heading = nls.categoryHeading }: EditorRules) =>
  ({ params: { categoryId: category }, dashboard }: ComponentParams<CategoryParams>) =>
    viewModel({
      category,
      text: "",
      found: reading(async (call: () => Promise<Found>) => listed(await call())),
      /** All properties of the category, even if a filter is applied. */
      whole: null as Listed | null,
      /** True after a property was deleted. The list is hidden until the user closes the result, which loads it again. */
      isOld: false,
      searching: false,
      /** The new property that is being entered. */
      added: null as Property | null,
      /** Increases when the form is cleared, so that its fields don't show errors. */
      round: 0,
      outcome: "",

      opened() {
        dashboard.headerName = format(heading, { categoryId: category });
        this.text = "";
        this.list();
      },
      /** Shows a part of the list. If that fails, shows the whole list again and returns false. */
      async show(call: () => Promise<Found>) {
        this.searching = true;
        this.found.clear(); // the previous rows don't match the search
        await this.found.read(call);
        this.searching = false;
        const { failed } = this.found;
        if (failed) this.reset();
        return !failed;
      },
      filter() {
        return this.show(() => service.filter(category, this.text));
      },
      reset() {
        this.text = "";
        const { whole, found } = this;
        if (!whole) return this.list();
        found.clear(); // also ignores a response that is still pending
        found.value = whole;
      },
      async list() {
        await this.found.read(async () => {
          const all = await service.list(category);
          this.whole = listed(all);
          return all;
        });
      },
      add() {
        this.round++;
        this.added = observable(create?.(category, this.whole?.rows ?? []) ?? {});
      },
      leave() {
        this.added = null;
      },
      save() {
        return this.conclude(service.save(category, toJS(this.added!), true));
      },
      async remove(of: string, property: Property) {
        await this.conclude(service.remove(of, property));
        this.isOld = true;
      },
      /** Shows the result of a change. */
      async conclude(change: Promise<Answer<Changed>>) {
        this.outcome = outcomeOf(await change);
      },
      /** Closes the result of a change, and loads the list again. */
      noted() {
        this.outcome = "";
        this.added = null;
        if (this.isOld) this.found.clear(); // it still contains the deleted property
        this.isOld = false;
        // A search in all categories keeps its text, so that it can be repeated.
        if (!categoryOf) this.text = "";
        this.list();
      },
    });

/** Creates the list of a category's properties, which can be viewed, changed and deleted there. */
export const propertyScreen = (rules: EditorRules): Screen<CategoryParams> =>
  screen(propertyEditor(rules), (vm) => (
    <>
      {vm.added ? (
        <FormPage
          submit={nls.addLabel}
          onSubmit={vm.save}
          onCancel={vm.leave}
          more={
            rules.clearable && (
              <Button variant="default" size="md" onClick={vm.add}>
                {nls.resetLabel}
              </Button>
            )
          }
        >
          <FormSection key={vm.round}>
            <PropertyFields isNew fields={rules.fields} property={vm.added} category={vm.category} />
          </FormSection>
        </FormPage>
      ) : (
        <PropertyList rules={rules} vm={vm}>
          <TextField label={rules.filterPlaceholder ?? nls.filterPlaceholder} {...field(vm, "text")} />
        </PropertyList>
      )}
      <ChangeOutcome vm={vm} />
    </>
  ));

/** The result of a change. */
export const ChangeOutcome = observer(
  ({ vm }: { vm: PropertyEditor }) =>
    vm.outcome && (
      <InfoDialog title={nls.confirmation} onClose={vm.noted}>
        {vm.outcome}
      </InfoDialog>
    ),
);

interface ListProps {
  rules: EditorRules;
  vm: PropertyEditor;
  /** Clears what else the list was filtered by. */
  onOther?: () => void;
  /** The fields of the filter. */
  children: ReactNode;
}

export const PropertyList = observer(({ rules, vm, onOther, children }: ListProps) => {
  const { value, busy, failed, retry } = vm.found;
  const dashboard = useDashboard();
  return (
    <>
      <PageSection>
        <form
          onSubmit={(event) => {
            event.preventDefault();
            if (vm.searching) return;
            onOther?.();
            vm.filter();
          }}
        >
          <Stack gap="md">{children}</Stack>
          <Group mt="md">
            {/* Stays enabled during a search, as a disabled button would lose the focus. */}
            <Button type="submit" aria-disabled={vm.searching} data-disabled={vm.searching || undefined}>
              {vm.searching ? nls.searching : nls.filterButton}
            </Button>
            <Button
              variant="default"
              onClick={() => {
                onOther?.();
                vm.reset();
              }}
            >
              {nls.resetButton}
            </Button>
            {!rules.fixedList && (
              <Button variant="default" onClick={vm.add}>
                {nls.add}
              </Button>
            )}
            <Button variant="subtle" onClick={dashboard.hideDetails}>
              {nls.backButton}
            </Button>
            {rules.customizable && (
              <ScreenButton variant="subtle" to="customize-property" params={{ categoryId: vm.category }}>
                {nls.createProperty}
              </ScreenButton>
            )}
          </Group>
        </form>
      </PageSection>
      {!vm.isOld && (
        <Table
          label={nls.propIdLabel}
          rows={{ value: value?.rows, busy, failed, retry }}
          columns={rules.columns}
          empty={rules.nothing ?? value?.nothing}
          oneExpanded
          details={(row) => <PropertyDetails rules={rules} vm={vm} row={row} />}
        />
      )}
    </>
  );
});
