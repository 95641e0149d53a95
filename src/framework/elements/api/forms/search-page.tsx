import { Button } from "@mantine/core";
import { toJS } from "mobx";
import { observer } from "mobx-react-lite";
import { type ReactNode, useState } from "react";
import { nls } from "@/resources/nls/generic";
import type { Reading } from "../calls/reading";
import { Results } from "../calls/results";
import { Table, type TableProps } from "../display/table";
import { FormPage } from "./form-page";
import { FormSection } from "./form-section";

interface Props<Criteria extends object, Row extends object> extends Omit<TableProps<Row>, "rows"> {
  /** What the fields fill in. Clearing brings back what it was at first. */
  criteria: Criteria;
  /** The search: it is given a copy of the criteria, and its rows are shown below the form. */
  results: Reading<readonly Row[], [criteria: Criteria]>;
  /** The way to a new record. */
  onCreate?: () => void;
  /** The fields. */
  children: ReactNode;
}

/** A search with its results. */
export const SearchPage = observer(
  <Criteria extends object, Row extends object>({ criteria, results, onCreate, children, ...table }: Props<Criteria, Row>) => {
    const [blank] = useState(() => toJS(criteria));
    const [round, setRound] = useState(0);
    const clear = () => {
      setRound(round + 1); // new fields know nothing of what was typed or wrong
      Object.assign(criteria, structuredClone(blank));
      results.clear();
    };
    return (
      <>
        <FormPage
          submit={nls.common.search}
          onSubmit={() => results.read(toJS(criteria))}
          onCancel={null}
          more={
            <>
              <Button variant="default" size="md" onClick={clear}>
                {nls.common.clear}
              </Button>
              {onCreate && (
                <Button variant="default" size="md" onClick={onCreate}>
                  {nls.common.create}
                </Button>
              )}
            </>
          }
        >
          <FormSection key={round}>{children}</FormSection>
        </FormPage>
        <Results reading={results}>
          <Table rows={results} {...table} />
        </Results>
      </>
    );
  },
) as <Criteria extends object, Row extends object>(props: Props<Criteria, Row>) => ReactNode;
