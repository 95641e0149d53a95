import { Tabs } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { type ReactNode, useContext, useEffect, useRef } from "react";
import { OneShown } from "../display/compared";
import { InReview } from "../display/in-review";
import { usePrinting } from "../display/use-printing";
import styles from "./nav-bar.module.css";

interface Props<Id extends string> {
  /** Says what is chosen here, for screen readers. */
  label: string;
  options: readonly { id: Id; label: string; icon?: ReactNode }[];
  /** The chosen tab's id, or a reader of it; `field` gives both this and `onChange`. */
  value: Id | (() => Id);
  onChange: (id: Id) => void;
  align?: "center" | "left" | "right";
  fullWidth?: boolean;
  /**
   * The content of the chosen tab. In a review, use a function of the tab's ID: each tab then shows old and new values, and all of them are
   * printed.
   */
  children?: ReactNode | ((id: Id) => ReactNode);
}

/** Shows tabs above their content. The chosen tab is always scrolled into view. */
export const NavBar = observer(<Id extends string>({ label, options, value, onChange, align = "left", fullWidth, children }: Props<Id>) => {
  const chosen = typeof value === "function" ? value() : value;
  const bar = useRef<HTMLDivElement>(null);
  const isPrinting = usePrinting();
  const showsAll = useContext(InReview) && isPrinting && typeof children === "function";
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs when another tab is chosen
  useEffect(() => {
    const tab = bar.current?.querySelector<HTMLElement>("[aria-selected=true]");
    if (tab) bar.current!.scrollLeft = tab.offsetLeft - (bar.current!.clientWidth - tab.offsetWidth) / 2;
  }, [chosen]);
  // A printed review is complete, including the content of the other tabs.
  if (showsAll)
    return options.map(({ id, label }) => (
      <section key={id}>
        <h3>{label}</h3>
        <OneShown ids={[id]} chosen={id}>
          {children}
        </OneShown>
      </section>
    ));
  if (!options.length) return null; // a panel needs a tab
  return (
    <Tabs value={chosen} onChange={(next) => onChange(next as Id)}>
      <Tabs.List ref={bar} aria-label={label} grow={fullWidth} justify={positions[align]} className={styles.bar}>
        {options.map((option) => (
          <Tabs.Tab key={option.id} value={option.id} leftSection={option.icon}>
            {option.label}
          </Tabs.Tab>
        ))}
      </Tabs.List>
      {children && (
        <Tabs.Panel value={chosen} className={styles.panel}>
          {typeof children === "function" ? (
            <OneShown ids={options.map(({ id }) => id)} chosen={chosen}>
              {children}
            </OneShown>
          ) : (
            children
          )}
        </Tabs.Panel>
      )}
    </Tabs>
  );
}) as <Id extends string>(props: Props<Id>) => ReactNode;

const positions = { left: "flex-start", center: "center", right: "flex-end" };
