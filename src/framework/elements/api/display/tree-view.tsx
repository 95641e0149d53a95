import { ActionIcon, Menu, SegmentedControl } from "@mantine/core";
import { IconAdjustments, IconArrowsMinimize, IconCornerDownRight, IconDots, IconZoomIn, IconZoomOut } from "@tabler/icons-react";
import { observer } from "mobx-react-lite";
import { type ReactNode, useLayoutEffect, useRef, useState } from "react";
import { device } from "@/base-models/device";
import { bidi, format, joinTexts, withLabel } from "@/base-models/formatters";
import { totalsOf } from "@/base-models/money";
import { type FlatNode, flattenTree, placesBelow, type TreeNode } from "@/base-models/tree";
import type { Amount } from "@/base-models/values";
import { nls as table } from "@/resources/nls/table";
import { nls } from "@/resources/nls/tree-view";
import { type Action, useAction, useOffered } from "./action";
import type { Column } from "./columns";
import { Table } from "./table";
import styles from "./tree-view.module.css";
import { FormattedValue } from "./value";

interface Card {
  /** The name by which the user knows the account, such as its number. */
  title: string;
  /** A unique ID, if two accounts may have the same title. */
  id?: string;
  name?: string;
  /** Short notes about the account. */
  notes?: readonly (string | false | null | undefined)[];
  /** The account's own balance. If there are accounts below it, the card also shows the total of all. */
  balance?: Amount;
  /** True for the account that the user has asked for. */
  marked?: boolean;
}

interface Props<Account extends object> {
  /** A name for the tree, which only screen readers read. */
  label: string;
  /** The whole tree, or several side by side. */
  tree: TreeNode<Account> | readonly TreeNode<Account>[];
  card: (account: Account) => Card;
  /** The columns of the table. The first one identifies the account. */
  columns: readonly (Column<FlatNode<Account>> | false | null | undefined)[];
  actions?: (place: FlatNode<Account>) => readonly (Action | false | null | undefined)[];
  /**
   * Opens what concerns an account and the one above it, such as instructions between them. In the diagram, there is a button for it on the
   * line between the two.
   */
  link?: { label: string; onOpen: (place: FlatNode<Account>) => void };
  /** Receives the account on which something was dropped. */
  onDrop?: (place: FlatNode<Account>) => void;
  /** The initial view. On a small screen, it's always the table. */
  first?: "tree" | "table";
  /** True for a tree of two or three accounts, which needs no table, no buttons to zoom, and no totals. */
  plain?: boolean;
}

const idOf = ({ id, title }: Card) => id ?? title;

/** A tree of accounts, as a diagram or as a table. */
export const TreeView = observer(<Account extends object>({ actions, link, first: begin = "tree", ...props }: Props<Account>) => {
  const { label, tree, columns, plain } = props;
  const [view, setView] = useState(device.small ? "table" : begin);
  const offered = (place: FlatNode<Account>) => [
    ...(actions?.(place) ?? []),
    !!place.parent && !!link && { label: link.label, onClick: () => link.onOpen(place) },
  ];
  const shown = columns.filter((column) => !!column);
  // On a card, the title gets the icon, as there is no room to indent a number.
  const title = device.small && shown.find(({ rowHeader }) => rowHeader);
  const indented = title || shown[0];
  const before = ({ level }: FlatNode<Account>) => (
    <span className={styles.indent} style={{ marginInlineStart: `${title ? 0 : Math.max(0, level - 1)}rem` }}>
      {level > 0 && <IconCornerDownRight size={16} aria-hidden />}
    </span>
  );
  if (plain) return <Diagram {...props} link={link} actions={actions} />;
  return (
    <div className={styles.view}>
      <SegmentedControl
        className={styles.views}
        aria-label={label}
        data={[
          { value: "tree", label: nls.treeView },
          { value: "table", label: nls.tabularView },
        ]}
        value={view}
        onChange={(chosen) => setView(chosen as typeof view)}
      />
      {view === "tree" ? (
        <Diagram {...props} link={link} actions={actions} />
      ) : (
        <Table
          label={label}
          rows={flattenTree(tree)}
          columns={shown.map((column) => (column === indented ? { ...column, before } : column))}
          actions={(actions || link) && offered}
          pageSize={25}
        />
      )}
    </div>
  );
}) as <Account extends object>(props: Props<Account>) => ReactNode;

/** The zoom levels of the diagram. */
const scales = [0.3, 0.4, 0.5, 0.65, 0.8, 1, 1.25, 1.5];

const Diagram = observer(<Account extends object>({ label, tree, plain, ...props }: Omit<Props<Account>, "columns">) => {
  const frame = useRef<HTMLDivElement>(null);
  const [scale, setScale] = useState(1);
  const places = flattenTree(tree);
  const [fromStart] = useState(() => new Set(places.map(({ account }) => idOf(props.card(account)))));
  const { run, question } = useAction();
  // Scrolls to the account that the user has asked for.
  useLayoutEffect(() => {
    const marked = frame.current!.querySelector("[data-marked]")?.getBoundingClientRect();
    if (marked) frame.current!.scrollLeft += Math.max(0, marked.right - frame.current!.getBoundingClientRect().right);
  }, []);
  const fit = () => {
    const { clientWidth, clientHeight, scrollWidth, scrollHeight } = frame.current!;
    const wanted = scale * Math.min(clientWidth / scrollWidth, clientHeight / scrollHeight);
    setScale(Math.max(scales[0]!, Math.min(1, wanted)));
  };
  const smaller = scales.findLast((other) => other < scale);
  const larger = scales.find((other) => other > scale);
  const tool = (text: string, Icon: typeof IconZoomIn, onClick: () => void, possible = true) => (
    <ActionIcon variant="default" size="lg" aria-label={text} title={text} disabled={!possible} onClick={onClick}>
      <Icon size={18} />
    </ActionIcon>
  );
  return (
    <>
      {!plain && (
        <div className={styles.tools}>
          {tool(nls.zoomin, IconZoomIn, () => setScale(larger!), !!larger)}
          {tool(nls.zoomout, IconZoomOut, () => setScale(smaller!), !!smaller)}
          {tool(nls.fitscreen, IconArrowsMinimize, fit)}
        </div>
      )}
      {/* biome-ignore lint/a11y/noNoninteractiveTabindex: it has to be scrolled by keyboard, too */}
      <section ref={frame} className={styles.frame} data-plain={plain || undefined} aria-label={label} tabIndex={0}>
        <ul className={styles.tree} style={{ zoom: scale }}>
          {places
            .filter(({ parent }) => !parent)
            .map((place) => (
              <Branch key={idOf(props.card(place.account))} place={place} fromStart={fromStart} run={run} plain={plain} {...props} />
            ))}
        </ul>
      </section>
      {question}
    </>
  );
}) as <Account extends object>(props: Omit<Props<Account>, "columns">) => ReactNode;

interface BranchProps<Account extends object> extends Pick<Props<Account>, "card" | "actions" | "link" | "onDrop" | "plain"> {
  place: FlatNode<Account>;
  /** The IDs of the accounts that were there from the start. Those that were added later are always shown. */
  fromStart: ReadonlySet<string>;
  run: ReturnType<typeof useAction>["run"];
}

/** How many accounts are shown below another one. The user can open the others. */
const most = 6;

const Branch = observer(<Account extends object>({ place, ...props }: BranchProps<Account>) => {
  const { card, fromStart, actions, link, onDrop, run, plain } = props;
  const [all, setAll] = useState(false);
  const [aimed, setAimed] = useState(false);
  const { title, name, notes = [], balance, marked } = card(place.account);
  const below = placesBelow(place);
  const children = below.filter(({ parent }) => parent === place.account);
  const isFolded = (child: FlatNode<Account>, at: number) =>
    at >= most && fromStart.has(idOf(card(child.account))) && ![child, ...placesBelow(child)].some(({ account }) => card(account).marked);
  const unfolded = all ? children : children.filter((child, at) => !isFolded(child, at));
  const isOffered = useOffered();
  const offered = actions?.(place).filter(isOffered) ?? [];
  const totals = !plain && below.length ? totalsOf([balance, ...below.map(({ account }) => card(account).balance)]) : [];
  return (
    <li>
      {place.parent && link && (
        <ActionIcon
          className={styles.link}
          variant="default"
          radius="xl"
          aria-label={withLabel(link.label, bidi`${card(place.parent).title} – ${title}`)}
          title={link.label}
          onClick={() => link.onOpen(place)}
        >
          <IconAdjustments size={16} />
        </ActionIcon>
      )}
      {/* biome-ignore lint/a11y/noStaticElementInteractions: the menu offers the same as dropping something here */}
      <div
        className={styles.card}
        data-marked={marked || undefined}
        data-aimed={aimed || undefined}
        onDragOver={(event) => {
          if (!onDrop) return;
          event.preventDefault();
          setAimed(true);
        }}
        onDragLeave={() => setAimed(false)}
        onDrop={(event) => {
          event.preventDefault();
          setAimed(false);
          onDrop?.(place);
        }}
      >
        <strong>{title}</strong>
        {name && <span>{name}</span>}
        {notes.some(Boolean) && <small>{joinTexts(notes, " · ")}</small>}
        {balance && (
          <small>
            {nls.balance} <FormattedValue value={balance} />
          </small>
        )}
        {totals.length > 0 && (
          <small>
            {nls.totalbalance}{" "}
            {totals.map((total) => (
              <FormattedValue key={total.currency} value={total} />
            ))}
          </small>
        )}
        {offered.length > 0 && (
          <Menu position="bottom-end">
            <Menu.Target>
              <ActionIcon variant="subtle" color="gray" aria-label={format(table.actionsFor, { row: title })} className={styles.menu}>
                <IconDots size={18} />
              </ActionIcon>
            </Menu.Target>
            <Menu.Dropdown>
              {offered.map((action) => (
                <Menu.Item key={action.label} onClick={() => run(action, undefined, title)}>
                  {action.label}
                </Menu.Item>
              ))}
            </Menu.Dropdown>
          </Menu>
        )}
      </div>
      {children.length > 0 && (
        <ul>
          {unfolded.map((child) => (
            <Branch key={idOf(card(child.account))} place={child} {...props} />
          ))}
          {unfolded.length < children.length && (
            <li>
              <button type="button" className={styles.more} onClick={() => setAll(true)}>
                {format(nls.more, { count: children.length - unfolded.length })}
              </button>
            </li>
          )}
        </ul>
      )}
    </li>
  );
}) as <Account extends object>(props: BranchProps<Account>) => ReactNode;
