import { CloseButton, TextInput } from "@mantine/core";
import { IconSearch } from "@tabler/icons-react";
import { observer } from "mobx-react-lite";
import { type ReactNode, useEffect } from "react";
import { rowsFrom } from "@/base-models/calls/reading";
import { containsText } from "@/base-models/contains-text";
import { format } from "@/base-models/formatters";
import { useKeptState } from "@/framework/component";
import { nls as generic } from "@/resources/nls/generic";
import { nls } from "@/resources/nls/search-box";
import { normalizeInput } from "../fields/typed-plainly";
import { DownloadsAll } from "./downloads-all";
import styles from "./search-box.module.css";
import { Searched, type TableProps } from "./table";
import { textsOf, type Value } from "./value";

type Rows<Row extends object> = TableProps<Row>["rows"];

interface Props<Row extends object> {
  /** The rows, as for a table. */
  rows: Rows<Row>;
  /** The members of a row that are searched. */
  searchFields: readonly (keyof Row & string)[];
  /** The user's name for these members, such as "Name". */
  searchBy: string;
  /** The text in the empty box, if it isn't the usual one. */
  prompt?: string;
  /** The text if no row matches. */
  none?: string;
  /** True if the list can be downloaded. While a search hides rows, a note then says that the bank's document contains them, too. */
  downloaded?: boolean;
  /** Receives the matching rows, for actions that apply to all of them. */
  onFound?: (rows: readonly Row[]) => void;
  /** Renders the matching rows. */
  children: (rows: Rows<Row>) => ReactNode;
}

const { labels } = nls.searchBoxDetails;

/** Filters a list by the text that the user types. */
export const SearchBox = observer(
  <Row extends object>({
    rows,
    searchFields,
    searchBy,
    prompt = format(labels.search, { searchBy }),
    none = labels.none,
    downloaded,
    onFound,
    children,
  }: Props<Row>) => {
    const [typed, setText] = useKeptState(prompt, "");
    const text = typed.trim().toLowerCase();
    const reading = rows && "value" in rows ? rows : null;
    const all = reading ? reading.value : (rows as readonly Row[] | null | undefined);
    const matches = (row: Row) => searchFields.some((name) => textsOf(row[name] as Value).some((value) => containsText(value, text)));
    const found = text ? all?.filter(matches) : all;
    // biome-ignore lint/correctness/useExhaustiveDependencies: the matching rows follow from these
    useEffect(() => onFound?.(found ?? []), [text, all]);
    return (
      <>
        <TextInput
          type="search"
          className={styles.box}
          size="md"
          aria-label={prompt}
          placeholder={prompt}
          leftSection={<IconSearch size={18} />}
          rightSection={typed && <CloseButton aria-label={generic.common.clear} onClick={() => setText("")} />}
          value={typed}
          onInputCapture={normalizeInput}
          onChange={(event) => setText(event.currentTarget.value)}
        />
        <div role="status">{!!all?.length && !found?.length && format(none, { text: typed.trim() })}</div>
        {downloaded && <DownloadsAll found={found ?? []} all={all ?? []} />}
        {(!all?.length || !!found?.length) && (
          <Searched value={{ text, rows: all ?? [], leftOut: new Set(text ? all?.filter((row) => !matches(row)) : []) }}>
            {children(reading ? rowsFrom(reading, () => found ?? undefined) : found)}
          </Searched>
        )}
      </>
    );
  },
) as <Row extends object>(props: Props<Row>) => ReactNode;
