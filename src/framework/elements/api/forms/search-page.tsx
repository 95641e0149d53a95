import { Button } from "@mantine/core";
import { toJS } from "mobx";
import { observer } from "mobx-react-lite";
import { type ReactNode, useEffect, useState } from "react";
import type { Reading } from "@/base-models/calls/reading";
import { showMessages } from "@/base-models/messages";
import { useDashboard } from "@/framework/component";
import type { ScreenName } from "@/framework/screen";
import { nls as generic } from "@/resources/nls/generic";
import { Results } from "../calls/results";
import { InfoDialog } from "../display/confirm-dialog";
import { Table, type TableProps } from "../display/table";
import { AnyOf } from "../fields/any-of";
import { dropBlanks } from "../fields/drop-blanks";
import { canOpen } from "../links/offered";
import { FormPage } from "./form-page";
import { FormSection } from "./form-section";

interface Props<Criteria extends object, Row extends object> extends Omit<TableProps<Row>, "rows"> {
  /** The record that the fields edit. "Clear" restores its initial values. */
  criteria: Criteria;
  /** The values that "Clear" restores, if the search starts with something entered. */
  blank?: Criteria;
  /** True if all rows are shown as long as there are no criteria. "Clear" then loads them again. */
  showsAll?: boolean;
  /** The reading that searches. It receives a copy of the criteria, and its rows are shown below the form. */
  results: Reading<readonly Row[], [criteria: Criteria]>;
  /** A heading above the fields. */
  fieldsHeading?: string;
  /** True if the label is also shown above the results. */
  showLabel?: boolean;
  /**
   * Shown instead of searching if nothing was entered, for searches that would return too much. A plain text is shown at the first field,
   * and one with a heading in a window.
   */
  atLeastOne?: string | { heading: string; text: string };
  /** The texts of the buttons, if they aren't "Search" and "Clear". */
  buttons?: { search?: string; clear?: string };
  /** The form for a new record. The "Create" button is hidden from users who can't open that form or may only view. */
  creates?: ScreenName;
  /** Runs when the user presses "Create", if more has to be done than to open that form. */
  onCreate?: () => void;
  /** True if there is a "Cancel" button, which leads to the module's home. */
  cancels?: boolean;
  /** True if there is a "Back" button, which returns to the previous screen. */
  backs?: boolean;
  /** The fields. */
  children: ReactNode;
}

/** The initial values of criteria, which are still known when the user returns to the screen. */
const blanks = new WeakMap<object, object>();
function blankOf<Criteria extends object>(criteria: Criteria): Criteria {
  const blank = (blanks.get(criteria) as Criteria | undefined) ?? toJS(criteria);
  blanks.set(criteria, blank);
  return blank;
}

/** Returns the ID of a record such as an account. It remains the same criterion if the bank returns other details for it. */
const idOf = (value: unknown): unknown => (value as { id?: unknown } | null | undefined)?.id ?? value;

/** A search with its results. */
export const SearchPage = observer(
  <Criteria extends object, Row extends object>({
    criteria,
    blank = blankOf(criteria),
    showsAll,
    results,
    atLeastOne,
    fieldsHeading,
    showLabel,
    buttons,
    creates,
    onCreate,
    cancels,
    backs,
    children,
    ...table
  }: Props<Criteria, Row>) => {
    const dashboard = useDashboard();
    const mayCreate = (creates ? canOpen(creates) : onCreate) && !dashboard.viewsOnly;
    const [round, setRound] = useState(0);
    // Clears the selection if its rows are from an earlier search, also if the new results arrived while the user was on another screen.
    const { selected: [ticked] = [], onSelect } = table;
    const isOutdated = !!ticked && !results.value?.includes(ticked);
    useEffect(() => {
      if (isOutdated) onSelect?.([]);
    }, [isOutdated, onSelect]);
    const clear = () => {
      setRound(round + 1); // new fields, without earlier input and errors
      Object.assign(criteria, structuredClone(blank));
      results.clear(); // needed if the criteria haven't changed
      if (showsAll) results.read(toJS(criteria));
    };
    // True until the user searches, unless there are results already, e.g. when they return. Results that the screen loads by itself don't
    // scroll into view, so that its top stays visible.
    const [unasked, setUnasked] = useState(results.value === undefined);
    const [refused, setRefused] = useState(false);
    const search = () => {
      setUnasked(false);
      dropBlanks(criteria);
      const wanted = toJS(criteria);
      const isEntered = Object.entries(wanted).some(([name, value]) => value && value !== blank[name as keyof Criteria]);
      if (!atLeastOne || isEntered) return results.read(wanted);
      if (typeof atLeastOne === "string")
        showMessages(null, [atLeastOne]); // the fields don't say it, as one contains an initial value
      else setRefused(true);
    };
    return (
      <>
        <FormPage
          submit={buttons?.search ?? generic.common.search}
          losesNothing
          onSubmit={search}
          onCancel={cancels ? () => dashboard.switchModule() : null}
          onBack={backs ? dashboard.hideDetails : undefined}
          more={
            <>
              <Button variant="default" size="md" onClick={clear}>
                {buttons?.clear ?? generic.common.clear}
              </Button>
              {mayCreate && (
                <Button variant="default" size="md" onClick={onCreate ?? (() => dashboard.loadNamed(creates!))}>
                  {generic.common.create}
                </Button>
              )}
            </>
          }
        >
          <FormSection key={round} heading={fieldsHeading}>
            {typeof atLeastOne === "string" ? <AnyOf missing={atLeastOne}>{children}</AnyOf> : children}
          </FormSection>
        </FormPage>
        {refused && typeof atLeastOne === "object" && (
          <InfoDialog title={atLeastOne.heading} onClose={() => setRefused(false)}>
            {atLeastOne.text}
          </InfoDialog>
        )}
        <Results reading={results} by={() => Object.values(toJS(criteria)).map(idOf)} still={unasked}>
          {showLabel && <h2>{table.label}</h2>}
          <Table rows={results} {...table} />
        </Results>
      </>
    );
  },
) as <Criteria extends object, Row extends object>(props: Props<Criteria, Row>) => ReactNode;
