import { Button } from "@mantine/core";
import { toJS } from "mobx";
import { observer } from "mobx-react-lite";
import { type ReactNode, useEffect, useState } from "react";
import type { Reading } from "@/base-models/calls/reading";
import { showMessages } from "@/base-models/messages";
import { useDashboard } from "@/framework/component";
import type { ScreenName } from "@/framework/screen";
import { nls } from "@/resources/nls/generic";
import { Results } from "../calls/results";
import { InfoDialog } from "../display/confirm-dialog";
import { Table, type TableProps } from "../display/table";
import { AnyOf } from "../fields/any-of";
import { dropBlanks } from "../fields/drop-blanks";
import { canOpen } from "../links/offered";
import { FormPage } from "./form-page";
import { FormSection } from "./form-section";

interface Props<Criteria extends object, Row extends object> extends Omit<TableProps<Row>, "rows"> {
  /** What the fields fill in. Clearing brings back what it was at first. */
  criteria: Criteria;
  /** What clearing brings back, where the search begins with something entered. */
  blank?: Criteria;
  /** Without criteria, all there is stands below: also after clearing. */
  showsAll?: boolean;
  /** The search: it is given a copy of the criteria, and its rows are shown below the form. */
  results: Reading<readonly Row[], [criteria: Criteria]>;
  /** Stands above the fields. */
  fieldsHeading?: string;
  /** The label stands above what was found, too. */
  showLabel?: boolean;
  /** Said in place of a search for which nothing was entered, where the bank would have too much to answer. With a heading it has to be closed. */
  atLeastOne?: string | { heading: string; text: string };
  /** Other words for "Search" and "Clear". */
  buttons?: { search?: string; clear?: string };
  /** The form for a new record. Whoever isn't offered that, or works as a viewer, has no way there. */
  creates?: ScreenName;
  /** Where there is more to it than to open that. */
  onCreate?: () => void;
  /** Offers to leave for the module's home. */
  cancels?: boolean;
  /** Leads back to the screen before. */
  backs?: boolean;
  /** The fields. */
  children: ReactNode;
}

/** What criteria were before anything was entered, also where the user comes back to them. */
const blanks = new WeakMap<object, object>();
function blankOf<Criteria extends object>(criteria: Criteria): Criteria {
  const blank = (blanks.get(criteria) as Criteria | undefined) ?? toJS(criteria);
  blanks.set(criteria, blank);
  return blank;
}

/** What is searched by stays the same account, whatever the bank tells of it by now. */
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
    // Nothing is done about who was ticked in an earlier search, also where the answer came while the user was elsewhere.
    const { selected: [ticked] = [], onSelect } = table;
    const isOutdated = !!ticked && !results.value?.includes(ticked);
    useEffect(() => {
      if (isOutdated) onSelect?.([]);
    }, [isOutdated, onSelect]);
    const clear = () => {
      setRound(round + 1); // new fields know nothing of what was typed or wrong
      Object.assign(criteria, structuredClone(blank));
      results.clear(); // also where nothing had changed
      if (showsAll) results.read(toJS(criteria));
    };
    // A screen that searches by itself shows its head first.
    const [unasked, setUnasked] = useState(results.value === undefined);
    const [refused, setRefused] = useState(false);
    const search = () => {
      setUnasked(false);
      dropBlanks(criteria);
      const wanted = toJS(criteria);
      const isEntered = Object.entries(wanted).some(([name, value]) => value && value !== blank[name as keyof Criteria]);
      if (!atLeastOne || isEntered) return results.read(wanted);
      if (typeof atLeastOne === "string")
        showMessages(null, [atLeastOne]); // a field holds what the search begins with
      else setRefused(true);
    };
    return (
      <>
        <FormPage
          submit={buttons?.search ?? nls.common.search}
          losesNothing
          onSubmit={search}
          onCancel={cancels ? () => dashboard.switchModule() : null}
          onBack={backs ? dashboard.hideDetails : undefined}
          more={
            <>
              <Button variant="default" size="md" onClick={clear}>
                {buttons?.clear ?? nls.common.clear}
              </Button>
              {mayCreate && (
                <Button variant="default" size="md" onClick={onCreate ?? (() => dashboard.loadNamed(creates!))}>
                  {nls.common.create}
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
