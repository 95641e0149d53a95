/*
 * Puts a filter form above a table. The form holds no rows and does no filtering: its buttons call
 * `onFilter` and `onReset`, and the caller must supply the new rows. All other props go to `Table`
 * unchanged.
 */
import { Button } from "@mantine/core";
import type { ReactNode } from "react";
import { useDashboard } from "@/framework/component";
import { Table, type TableProps } from "@/framework/elements/api/display/table";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { nls } from "./configurations.texts";

interface Props<Row extends object> extends TableProps<Row> {
  onFilter: () => unknown;
  onReset: () => unknown;
  /** The fields of the filter. */
  children: ReactNode;
}

/** A list that is shown at once, with a filter above it. */
export const FilteredTable = <Row extends object>({ onFilter, onReset, children, ...table }: Props<Row>) => {
  // Needed for the form's `onBack`, which closes the details without involving the caller.
  const dashboard = useDashboard();
  return (
    <>
      <FormPage
        losesNothing
        submit={nls.filter}
        onSubmit={onFilter}
        onCancel={null}
        onBack={dashboard.hideDetails}
        more={
          <Button variant="default" size="md" onClick={onReset}>
            {nls.reset}
          </Button>
        }
      >
        <FormSection>{children}</FormSection>
      </FormPage>
      <Table {...table} />
    </>
  );
};
