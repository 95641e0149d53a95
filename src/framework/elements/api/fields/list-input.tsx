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
  /** The text in which the search looks for an entry, if it's more than the label. */
  words?: string;
  /** Heading of the group to which the entry belongs. */
  group?: string;
}

interface EntriesProps<Entry extends ListEntry> {
  entries: readonly Entry[];
  chosen?: Entry;
  onChoose: (entry: Entry) => void;
  /** Shown if there are no entries, or none that matches. */
  none?: ReactNode;
  /** Renders an entry that shows more than its label. */
  draw?: (entry: Entry) => ReactNode;
}

interface Props<Entry extends ListEntry>
  extends EntriesProps<Entry>,
    Omit<InputBaseProps & Omit<ComponentProps<"input">, keyof InputBaseProps>, "onBlur" | "value" | "onChange" | "ref"> {
  /** True for a long list: it opens with a search box. In a short list, the box appears when the user starts typing. */
  searched?: boolean;
  /** True if several entries can be chosen. The list then stays open after each choice. */
  several?: boolean;
  /** Clears the choice, or the last one of several. Omit it if there must be a choice. */
  onClear?: () => void;
  onBlur?: () => void;
}

/** Maximum number of entries that are shown at once. Groups share it equally. */
const most = 200;

/**
 * A field for a choice from a list. It shows only what is chosen: the text that the user types to find another entry is shown in the open
 * list, and disappears with it.
 */
export function ListInput<Entry extends ListEntry>(props: Props<Entry>) {
  const { entries, chosen, onChoose, none = nls.options.noMatch, draw, searched = false, several, onClear, onBlur, ...input } = props;
  const { size, readOnly, disabled, error } = input;
  const ownId = useId();
  const id = input.id ?? ownId;
  /** The search text. Undefined until the user types something after opening the list. */
  const [text, setText] = useState<string>();
  /** The id of the entry that Enter takes. */
  const [marked, setMarked] = useState<string>();
  const list = useRef<HTMLDivElement>(null);
  const store = useCombobox({
    onDropdownOpen() {
      flushSync(() => {}); // renders the list at once, as the key that opens it may also mark an entry or write into the box
    },
    onDropdownClose() {
      if (list.current?.contains(document.activeElement)) store.targetRef.current?.focus();
      setText(undefined);
      store.resetSelectedOption();
    },
  });
  const isOpen = store.dropdownOpened;
  /** True if the search box is shown. In a short list, it appears with the first letter that is typed. */
  const hasBox = searched || text !== undefined;
  const goToBox = () => store.searchRef.current?.focus({ preventScroll: true }); // the list gets its position only later
  // biome-ignore lint/correctness/useExhaustiveDependencies: once the box is there
  useEffect(() => {
    if (!isOpen || !hasBox) return;
    // A phone's keyboard covers the lower half of the screen.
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
    store.setListId(`${id}-list`); // the library sets it too late
    store.resetSelectedOption();
    if (at === undefined) store.updateSelectedOptionIndex("active", { scrollIntoView: true });
    setMarked((at !== undefined && store.selectOption(at)) || undefined);
  };
  const isClosed = readOnly || disabled;
  const name = (store.targetRef.current as HTMLInputElement | null)?.labels?.[0];
  /** Event handlers for the field and for its list, which may be anywhere in the page. */
  const around = {
    onKeyDown({ key }: KeyboardEvent) {
      if (key === "Tab") store.closeDropdown();
      setMarked(list.current?.querySelector("[data-combobox-selected]")?.id);
    },
    onBlur({ target, relatedTarget: next }: FocusEvent) {
      const isWithin = next ? [list, store.targetRef].some(({ current }) => current?.contains(next)) : isOpen;
      // The second condition means that the user has only switched to another window
      if (isWithin || target === document.activeElement) return;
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
      // A list with a search box stays open even if a phone's keyboard covers the field, or typing would go elsewhere
      hideDetached={!hasBox}
    >
      <Combobox.Target targetType="button" withExpandedAttribute {...ofList}>
        <InputBase
          inputContainer={(input) => <WholeChoice chosen={chosen?.label}>{input}</WholeChoice>}
          {...input}
          id={id}
          className={styles.field}
          wrapperProps={around}
          value={chosen?.label ?? ""}
          // Text may also be composed, dictated, pasted or dropped, without key events. All of it goes into the search box.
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
        {/*
         * After the user has typed something, the next click outside only closes the list. It could otherwise press a button that uses the
         * previous choice, which the user wanted to replace.
         */}
        {text && (
          <Overlay
            fixed
            backgroundOpacity={0}
            zIndex={-1} // behind the list, and in front of the element that contains it, such as a filter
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
              if (event.key === "Enter") event.preventDefault(); // so that it doesn't submit the form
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

/** The entries that contain each word of the search text. They are rendered only while the list is open. */
function Entries<Entry extends ListEntry>({
  entries,
  text,
  chosen,
  onChoose,
  none,
  draw,
  mark,
}: EntriesProps<Entry> & { text: string; mark: (at?: number) => void }) {
  const plain = withoutDirections; // removes the invisible direction marks between the parts of a label
  const wanted = plain(text).split(/\s+/);
  const found = entries.filter(({ label, words = label }) => wanted.every((word) => containsText(plain(words), word)));
  const byGroup = new Map<string | undefined, Entry[]>();
  for (const entry of found) {
    if (!byGroup.has(entry.group)) byGroup.set(entry.group, []);
    byGroup.get(entry.group)!.push(entry);
  }
  const groups = [...byGroup.values()].map((members) => members.slice(0, Math.ceil(most / byGroup.size)));
  const shown = groups.flat();
  // If the user has typed a complete label, that entry is marked, not a longer one before it.
  const whole = shown.findIndex(({ label }) => containsText(plain(text), plain(label)));
  // biome-ignore lint/correctness/useExhaustiveDependencies: only if text or entries change: the arrow keys continue from the marked entry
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
