import { CheckIcon, Combobox, InputBase, type InputBaseProps, Overlay, useCombobox } from "@mantine/core";
import { type ComponentProps, type FocusEvent, type KeyboardEvent, type ReactNode, useEffect, useId, useRef, useState } from "react";
import { flushSync } from "react-dom";
import { withoutDirections } from "@/base-models/closed-text";
import { containsText } from "@/base-models/contains-text";
import { nls } from "@/resources/nls/form";
import { nls as generic } from "@/resources/nls/generic";
import type { OptionValue } from "../display/options";
import styles from "./list-input.module.css";
import { normalizeInput } from "./typed-plainly";
import { WholeChoice } from "./whole-choice";
import "./second-tap";

export interface ListEntry {
  value: OptionValue;
  label: string;
  disabled?: boolean;
  /** What it is found by, where that is more than its label. */
  words?: string;
  /** Stands above it and the others of its group. */
  group?: string;
}

interface EntriesProps<Entry extends ListEntry> {
  entries: readonly Entry[];
  chosen?: Entry;
  onChoose: (entry: Entry) => void;
  /** Said where there are no entries, or none that fits. */
  none?: ReactNode;
  /** How an entry is drawn that has more to show than its label. */
  draw?: (entry: Entry) => ReactNode;
}

interface Props<Entry extends ListEntry>
  extends EntriesProps<Entry>,
    Omit<InputBaseProps & Omit<ComponentProps<"input">, keyof InputBaseProps>, "onBlur" | "value" | "onChange" | "ref"> {
  /** Where the list is long: its entries are found by typing into a box above them. */
  searched?: boolean;
  /** There may be several choices: the list stays open for the next one. */
  several?: boolean;
  /** Where there may be no choice. Of several, it takes away the last. */
  onClear?: () => void;
  onBlur?: () => void;
}

/** More aren't shown at once: each group has its share. */
const most = 200;

/**
 * A field for a choice from a list. It shows what is chosen, and nothing else: what is typed to find another entry stands in the open list, and goes
 * with it.
 */
export function ListInput<Entry extends ListEntry>(props: Props<Entry>) {
  const { entries, chosen, onChoose, none = nls.options.noMatch, draw, searched = false, several, onClear, onBlur, ...input } = props;
  const { size, readOnly, disabled, error } = input;
  const ownId = useId();
  const id = input.id ?? ownId;
  /** Undefined as long as nothing was typed since the list opened. */
  const [text, setText] = useState<string>();
  /** The id of the entry that Enter takes. */
  const [marked, setMarked] = useState<string>();
  const list = useRef<HTMLDivElement>(null);
  const store = useCombobox({
    onDropdownOpen() {
      flushSync(() => {}); // the key that opens it already marks an entry, or writes into the box
    },
    onDropdownClose() {
      if (list.current?.contains(document.activeElement)) store.targetRef.current?.focus();
      setText(undefined);
      store.resetSelectedOption();
    },
  });
  const isOpen = store.dropdownOpened;
  /** A short list gets it by the first letter. */
  const hasBox = searched || text !== undefined;
  const goToBox = () => store.searchRef.current?.focus({ preventScroll: true }); // the list has its place only later
  // biome-ignore lint/correctness/useExhaustiveDependencies: once the box is there
  useEffect(() => {
    if (!isOpen || !hasBox) return;
    // A phone's keyboard takes the lower half.
    if (matchMedia("(pointer: coarse)").matches) name?.scrollIntoView();
    goToBox();
  }, [isOpen, hasBox]);

  const find = (typed?: string | null) => {
    if (!typed) return;
    setText((text ?? "") + typed);
    store.openDropdown();
    goToBox();
  };
  const choose = (entry: Entry) => {
    if (entry !== chosen) onChoose(entry);
    if (several) setText("");
    else store.closeDropdown();
  };
  const mark = (at?: number) => {
    store.setListId(`${id}-list`); // the library does so later
    store.resetSelectedOption();
    if (at === undefined) store.updateSelectedOptionIndex("active", { scrollIntoView: true });
    setMarked((at !== undefined && store.selectOption(at)) || undefined);
  };
  const isClosed = readOnly || disabled;
  const name = (store.targetRef.current as HTMLInputElement | null)?.labels?.[0];
  /** Of the field and its list, which may be anywhere in the page. */
  const around = {
    onKeyDown({ key }: KeyboardEvent) {
      if (key === "Tab") store.closeDropdown();
      setMarked(list.current?.querySelector("[data-combobox-selected]")?.id);
    },
    onBlur({ target, relatedTarget: next }: FocusEvent) {
      const isWithin = next ? [list, store.targetRef].some(({ current }) => current?.contains(next)) : isOpen;
      if (isWithin || target === document.activeElement) return; // the latter in another window
      store.closeDropdown();
      onBlur?.();
    },
  };
  const ofList = {
    "aria-controls": isOpen ? `${id}-list` : undefined,
    "aria-expanded": isOpen,
    "aria-activedescendant": isOpen ? marked : undefined,
  };
  return (
    <Combobox
      store={store}
      size={size}
      readOnly={isClosed}
      offset={4}
      hideDetached={!hasBox} // what is typed would go elsewhere once a phone's keyboard covers the field
    >
      <Combobox.Target targetType="button" withExpandedAttribute {...ofList}>
        <InputBase
          inputContainer={(input) => <WholeChoice chosen={chosen?.label}>{input}</WholeChoice>}
          {...input}
          id={id}
          className={styles.field}
          wrapperProps={around}
          value={chosen?.label ?? ""}
          // Not all that writes is a key: some compose, dictate, paste or drop. It all goes into the box.
          readOnly={readOnly}
          inputMode="none"
          onChange={({ nativeEvent }) => find((nativeEvent as InputEvent).data)}
          onCompositionStart={() => store.openDropdown()}
          onKeyDown={({ key }) => {
            if (!isClosed && ["Backspace", "Delete"].includes(key)) onClear?.();
          }}
          onClick={() => {
            if (isClosed) return;
            if (!hasBox) store.toggleDropdown();
            else if (isOpen) goToBox();
            else store.openDropdown();
          }}
          pointer
          leftSectionPointerEvents="none"
          rightSectionPointerEvents="none"
          __defaultRightSection={<Combobox.Chevron size={size} error={error} />}
          __clearSection={<Combobox.ClearButton aria-label={generic.common.clear} onClear={() => onClear?.()} />}
          __clearable={!!onClear && !!chosen && !isClosed}
        />
      </Combobox.Target>
      <Combobox.Dropdown ref={list} className={styles.list} {...around} __vars={{ "--name-height": `${name?.offsetHeight ?? 0}px` }}>
        {/* Whoever has typed a name means that, not what was chosen before: the next press only closes the list. */}
        {text && (
          <Overlay
            fixed
            backgroundOpacity={0}
            zIndex={-1} // behind the list, and in front of what that lies on, such as a filter
            onMouseDown={(event) => event.preventDefault()}
            onClick={() => store.closeDropdown()}
          />
        )}
        {hasBox && (
          <Combobox.Search
            classNames={{ input: styles.box }}
            role="combobox"
            aria-label={generic.common.search}
            aria-autocomplete="list"
            placeholder={generic.common.search}
            value={text ?? ""}
            onInputCapture={normalizeInput}
            onChange={(event) => setText(event.currentTarget.value)}
            onKeyDown={(event) => {
              if (event.key === "Enter") event.preventDefault(); // it sends no form
            }}
            {...ofList}
          />
        )}
        <Combobox.Options id={`${id}-list`} labelledBy={`${id}-label`} className={styles.entries}>
          <Entries entries={entries} text={text ?? ""} chosen={chosen} onChoose={choose} none={none} draw={draw} mark={mark} />
        </Combobox.Options>
      </Combobox.Dropdown>
    </Combobox>
  );
}

/** Those that hold each word that is looked for. They are drawn only while the list is open. */
function Entries<Entry extends ListEntry>({
  entries,
  text,
  chosen,
  onChoose,
  none,
  draw,
  mark,
}: EntriesProps<Entry> & { text: string; mark: (at?: number) => void }) {
  const plain = withoutDirections; // they stand unseen between the parts of a line
  const wanted = plain(text).split(/\s+/);
  const found = entries.filter(({ label, words = label }) => wanted.every((word) => containsText(plain(words), word)));
  const byGroup = new Map<string | undefined, Entry[]>();
  for (const entry of found) {
    if (!byGroup.has(entry.group)) byGroup.set(entry.group, []);
    byGroup.get(entry.group)!.push(entry);
  }
  const groups = [...byGroup.values()].map((members) => members.slice(0, Math.ceil(most / byGroup.size)));
  const shown = groups.flat();
  // Whoever types a whole name means that one, not a longer one before it.
  const whole = shown.findIndex(({ label }) => containsText(plain(text), plain(label)));
  // biome-ignore lint/correctness/useExhaustiveDependencies: the arrow keys go on from there
  useEffect(() => mark(text.trim() ? Math.max(whole, 0) : undefined), [text, shown.map(({ value }) => value).join()]);
  return (
    <>
      {groups.map((members) => {
        const options = members.map((entry) => (
          <Combobox.Option
            key={`${entry.value}`}
            value=""
            disabled={entry.disabled}
            active={entry === chosen}
            aria-selected={entry === chosen}
            className={styles.entry}
            onClick={() => onChoose(entry)}
          >
            {chosen && <CheckIcon className={styles.check} />}
            {draw ? draw(entry) : <span>{entry.label}</span>}
          </Combobox.Option>
        ));
        const { group } = members[0]!;
        return group ? (
          <Combobox.Group key={group} label={group}>
            {options}
          </Combobox.Group>
        ) : (
          options
        );
      })}
      {found.length > shown.length && (
        <Combobox.Option value="" disabled>
          {nls.options.others}
        </Combobox.Option>
      )}
      {!found.length && <Combobox.Empty>{none}</Combobox.Empty>}
    </>
  );
}
