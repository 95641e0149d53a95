import { observable, toJS } from "mobx";
import type { ReactNode } from "react";
import { reading } from "@/base-models/calls/reading";
import type { DashboardContext } from "@/framework/dashboard-context";
import { type ComponentParams, type Screen, type ScreenName, screen } from "@/framework/screen";
import { Help } from "../display/help";
import type { TableProps } from "../display/table";
import type { Readings } from "./flow";
import { SearchPage } from "./search-page";

interface SearchRules<Params, Criteria extends object, Row extends object, Lists extends object>
  extends Omit<TableProps<Row>, "rows" | "onOpen" | "columns" | "actions"> {
  heading: string | ((params: Params) => string);
  /** The help topic of the screen. */
  help?: string;
  /** Content above the search form. */
  above?: ReactNode;
  /** Content below the results, such as a note or actions for all of them. */
  below?: ReactNode | ((criteria: Criteria) => ReactNode);
  /** Returns the initial criteria. */
  initialValues: (params: Params) => Criteria;
  search: (criteria: Criteria) => Promise<readonly Row[]>;
  /** Returns true if the parameters are enough to search as soon as the screen opens. */
  atOnce?: (params: Params) => boolean;
  /** Lists from the bank, for the options of fields and for the names of codes in columns. */
  lists?: { [Name in keyof Lists]: () => Promise<Lists[Name]> };
  fields: (criteria: Criteria, lists: Readings<Lists>) => ReactNode;
  columns: TableProps<Row>["columns"] | ((lists: Readings<Lists>) => TableProps<Row>["columns"]);
  /** A heading above the fields. */
  fieldsHeading?: string | ((params: Params) => string | undefined);
  /** True if the label is also shown above the results. */
  showLabel?: boolean;
  /**
   * Shown instead of searching if nothing was entered, for searches that would return too much. A plain text is shown at the first field,
   * and one with a heading in a window.
   */
  atLeastOne?: string | { heading: string; text: string };
  /** The texts of the buttons, if they aren't "Search" and "Clear". */
  buttons?: { search?: string; clear?: string };
  /** True if there is a "Cancel" button, which leads to the module's home. */
  cancels?: boolean;
  onOpen?: (row: Row, dashboard: DashboardContext, params: Params) => void;
  actions?: (row: Row, dashboard: DashboardContext) => ReturnType<NonNullable<TableProps<Row>["actions"]>>;
  /** The form for a new record. The "Create" button is hidden from users who can't open that form or may only view. */
  creates?: ScreenName;
  /** Runs when the user presses "Create", if more has to be done than to open that form. */
  onCreate?: (dashboard: DashboardContext, params: Params) => void;
}

/**
 * Creates a screen that searches. When the user returns to it, it still shows the results and searches again, as one of the records may
 * have changed.
 */
export const searchScreen = <Params extends object, Criteria extends object, Row extends object, Lists extends object = object>({
  heading,
  fieldsHeading,
  help,
  above,
  below,
  initialValues: begin,
  search,
  atOnce,
  lists: calls,
  fields,
  columns,
  onOpen,
  actions,
  onCreate,
  ...table
}: SearchRules<Params, Criteria, Row, Lists>): Screen<Params> =>
  screen(
    ({ params }: ComponentParams<Params>) => ({
      params,
      criteria: observable(begin(params), {}, { deep: false }),
      found: reading(search),
      unasked: !atOnce?.(params),
      lists: Object.fromEntries(
        Object.entries<() => Promise<unknown>>(calls ?? {}).map(([name, call]) => [name, reading(call)]),
      ) as Readings<Lists>,
      opened() {
        for (const list of Object.values<Readings<{ one: unknown }>["one"]>(this.lists)) list.readOnce();
        if (this.found.value) this.found.retry();
        else if (!this.unasked) this.found.read(toJS(this.criteria));
        this.unasked = true;
      },
    }),
    ({ params, criteria, found, lists }, dashboard) => {
      const page = (
        <>
          {above}
          <SearchPage<Criteria, Row>
            {...table}
            fieldsHeading={typeof fieldsHeading === "function" ? fieldsHeading(params) : fieldsHeading}
            criteria={criteria}
            results={found}
            columns={typeof columns === "function" ? columns(lists) : columns}
            onOpen={onOpen && ((row) => onOpen(row, dashboard, params))}
            actions={actions && ((row) => actions(row, dashboard))}
            onCreate={onCreate && (() => onCreate(dashboard, params))}
          >
            {fields(criteria, lists)}
          </SearchPage>
          {found.value && (typeof below === "function" ? below(toJS(criteria)) : below)}
        </>
      );
      return help ? <Help topic={help}>{page}</Help> : page;
    },
    { heading: ({ params }) => (typeof heading === "function" ? heading(params) : heading) },
  );
