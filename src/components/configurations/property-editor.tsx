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

/** What differs between the types of configuration. */
export interface EditorRules {
  service: PropertyService;
  fields: readonly PropertyField[];
  columns: readonly Column<Property>[];
  /** What a new property begins with. */
  create?: (category: string, others: readonly Property[]) => Property;
  /** Where the rows are of several categories. */
  categoryOf?: (property: Property) => string;
  /** Properties are neither added nor deleted here. */
  fixedList?: boolean;
  heading?: string;
  /** A new property may say how its value is entered. */
  customizable?: boolean;
  filterPlaceholder?: string;
  deleteQuestion?: string;
  /** What stands above a property's fields. */
  detailsHeading?: string;
  /** The word for saving a change, where it is another one. */
  updateLabel?: string;
  /** There is much to enter: the form can be emptied. */
  clearable?: boolean;
  nothing?: string;
  /** What "Reset" brings back is the property as it is now, not as the list had it. */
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
      /** All of the category, whatever is shown of it. */
      whole: null as Listed | null,
      /** A list from which something was deleted isn't shown any more. */
      isOld: false,
      searching: false,
      /** The new property that is being entered. */
      added: null as Property | null,
      /** An emptied form begins with fields that nobody has left yet. */
      round: 0,
      outcome: "",

      opened() {
        dashboard.headerName = format(heading, { categoryId: category });
        this.text = "";
        this.list();
      },
      /** Tells whether the wanted part could be read. Else the whole list comes back. */
      async show(call: () => Promise<Found>) {
        this.searching = true;
        this.found.clear(); // the rows so far aren't what was looked for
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
        found.clear(); // also what is still on its way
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
      /** Says what the bank has made of a change. */
      async conclude(change: Promise<Answer<Changed>>) {
        this.outcome = outcomeOf(await change);
      },
      /** The list is read anew once the user knows. */
      noted() {
        this.outcome = "";
        this.added = null;
        this.isOld = false;
        // What was looked for in all categories stays, to be looked for again.
        if (!categoryOf) this.text = "";
        this.list();
      },
    });

/** The properties of one category: each is read, changed and deleted in its place. */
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

/** What the bank has made of a change. */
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
  /** Lets go of what else the list was narrowed by. */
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
            {/* Keeps the focus while it waits: a disabled button would lose it. */}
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
