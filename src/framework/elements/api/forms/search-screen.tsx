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
  /** The topic of its help. */
  help?: string;
  /** What stands above the fields. */
  above?: ReactNode;
  /** A note under what was found, or what can be done with all of it. */
  below?: ReactNode | ((criteria: Criteria) => ReactNode);
  /** What the fields begin with. */
  initialValues: (params: Params) => Criteria;
  search: (criteria: Criteria) => Promise<readonly Row[]>;
  /** Says that the screen was opened with all that has to be known: it searches by itself. */
  atOnce?: (params: Params) => boolean;
  /** Lists that the bank keeps, to choose from and to say what a column's codes mean. */
  lists?: { [Name in keyof Lists]: () => Promise<Lists[Name]> };
  fields: (criteria: Criteria, lists: Readings<Lists>) => ReactNode;
  columns: TableProps<Row>["columns"] | ((lists: Readings<Lists>) => TableProps<Row>["columns"]);
  /** Stands above the fields. */
  fieldsHeading?: string | ((params: Params) => string | undefined);
  /** The label stands above what was found, too. */
  showLabel?: boolean;
  /** Said in place of a search for which nothing was entered, where the bank would have too much to answer. With a heading it has to be closed. */
  atLeastOne?: string | { heading: string; text: string };
  /** Other words for "Search" and "Clear". */
  buttons?: { search?: string; clear?: string };
  /** Offers to leave for the module's home. */
  cancels?: boolean;
  onOpen?: (row: Row, dashboard: DashboardContext, params: Params) => void;
  actions?: (row: Row, dashboard: DashboardContext) => ReturnType<NonNullable<TableProps<Row>["actions"]>>;
  /** The form for a new record. Whoever isn't offered that, or works as a viewer, has no way there. */
  creates?: ScreenName;
  /** Where there is more to it than to open that. */
  onCreate?: (dashboard: DashboardContext, params: Params) => void;
}

/** A screen that searches: it keeps what was found, and searches anew when the user comes back, as one of the records may have changed. */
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
