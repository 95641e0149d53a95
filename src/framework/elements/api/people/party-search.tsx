import { Button, Input } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { type ReactNode, type Ref, useImperativeHandle, useState } from "react";
import type { Party } from "@/records/parties";
import { nls as generic } from "@/resources/nls/generic";
import { nls } from "@/resources/nls/party-name-search";
import { useCall } from "../calls/use-call";
import { Table } from "../display/table";
import { ClosedWhileSent } from "../fields/closed-while-sent";
import { ValidationGroup } from "../fields/validation-group";
import { ValidationTracker } from "../fields/validation-tracker";
import styles from "./party-search.module.css";

interface Props {
  /** Searches for parties, once the fields are valid. A text is the reason why there was no search. */
  search: () => Promise<readonly Party[]> | string;
  onChoose: (party: Party) => unknown;
  /** Chooses a party at once if it's the only one that was found. */
  alone?: boolean;
  /** Clears what the search has filled in. Without this function, there is no button for it. */
  onClear?: () => void;
  /** Receives a function that does the same as the button. */
  press?: Ref<() => Promise<void>>;
  /** The text of the button. */
  submit?: string;
  /** Heading of the parties that were found. */
  results?: string;
  /** The fields. */
  children: ReactNode;
}

/** Fields to search for a party. They are checked separately from those of the form around them. */
export const PartySearch = observer(({ search, onChoose, alone, onClear, press, submit, results, children }: Props) => {
  const [tracker] = useState(() => new ValidationTracker());
  const [found, setFound] = useState<readonly Party[]>([]);
  const [problem, setProblem] = useState("");
  const [round, setRound] = useState(0);
  const end = () => {
    setFound([]);
    setProblem("");
    setRound(round + 1); // the new fields don't show the previous errors
  };
  const [choose, choosing] = useCall(async (party: Party) => {
    await onChoose(party);
    end();
  });
  const [run, searching] = useCall(async () => {
    setFound([]);
    setProblem("");
    if (!(await tracker.check())) return;
    const answer = search();
    if (typeof answer === "string") return setProblem(answer);
    const parties = await answer;
    if (alone && parties.length === 1) return choose(parties[0]!);
    setFound(parties);
    setProblem(parties.length ? "" : nls.error.invalidInputProvided);
  });
  useImperativeHandle(press, () => run);
  const isSent = searching || choosing; // the fields can't be changed until the result is there
  return (
    <div className={styles.party}>
      <ClosedWhileSent
        isSent={isSent}
        className={styles.fields}
        onInput={() => setProblem("")} // the error was about the previous entry
        onKeyDown={(event) => {
          if (event.key !== "Enter" || !(event.target instanceof HTMLInputElement)) return;
          event.preventDefault(); // otherwise, it would send the form around
          run();
        }}
      >
        <ValidationGroup key={round} tracker={tracker}>
          {children}
        </ValidationGroup>
        <div className={styles.submit}>
          <Button variant="light" size="md" loading={isSent} onClick={() => run()}>
            {submit ?? generic.common.search}
          </Button>
          {onClear && (
            <Button
              variant="subtle"
              size="md"
              onClick={() => {
                onClear();
                end();
              }}
            >
              {generic.common.clear}
            </Button>
          )}
        </div>
      </ClosedWhileSent>
      {problem && (
        <Input.Error size="md" role="alert">
          {problem}
        </Input.Error>
      )}
      {results && found.length > 0 && <h3>{results}</h3>}
      {found.length > 0 && (
        <Table
          label={generic.common.search}
          rows={found}
          columns={[
            { key: "name", label: nls.fieldname.partyname, value: ({ personalDetails }) => personalDetails.fullName },
            { key: "id", label: nls.fieldname.partyid },
          ]}
          onOpen={choose}
        />
      )}
    </div>
  );
});
