import type { Icon } from "@tabler/icons-react";
import { type ReactNode, useLayoutEffect, useRef } from "react";
import { useDashboard } from "@/framework/component";
import { canOpen } from "./offered";
import styles from "./services.module.css";

/** A screen, with its label and the parameters for opening it. */
export interface Service {
  name: string;
  label: string;
  Icon: Icon;
  params?: object;
  /** Says more than the label. */
  title?: string;
}

interface Props<Offered extends Service> {
  /** Says what the services are for. Only screen readers read it. */
  label: string;
  services: readonly (Offered | false | null | undefined)[];
  /** Opens a service, if something has to be asked first. Without it, the screen is opened directly. */
  onOpen?: (service: Offered) => void;
  /** Another component's services, which are shown in the same list. */
  children?: ReactNode;
}

/** Makes each column at least as wide as the longest word, whose length depends on the language. */
function fitWords(own: HTMLUListElement | null): void {
  if (!own) return;
  const list = own.parentElement?.closest<HTMLElement>(`.${styles.services}`) ?? own;
  const { style } = list;
  Object.assign(style, { display: "block", width: "min-content" });
  const { width } = list.getBoundingClientRect();
  Object.assign(style, { display: "", width: "" });
  style.setProperty("--word", `${Math.ceil(width)}px`);
}

/** Shows buttons that open screens, side by side. Screens that the user can't open are left out. */
export function Services<Offered extends Service>({ label, services, onOpen, children }: Props<Offered>) {
  const dashboard = useDashboard();
  const open = onOpen ?? (({ name, params }: Offered) => dashboard.loadNamed(name, params));
  const list = useRef<HTMLUListElement>(null);
  useLayoutEffect(() => {
    fitWords(list.current);
    document.fonts?.ready.then(() => fitWords(list.current)); // the bank's own font may load later
  });
  return (
    <ul ref={list} className={styles.services} aria-label={label}>
      {services.map(
        (service) =>
          service &&
          canOpen(service.name) && (
            <li key={service.label}>
              <button type="button" aria-label={service.label} title={service.title} onClick={() => open(service)}>
                <service.Icon aria-hidden size={22} stroke={1.75} />
                <span>{service.label.split(/(?<=\/)/).flatMap((part, at) => (at ? [<wbr key={part} />, part] : part))}</span>
              </button>
            </li>
          ),
      )}
      {children && <li className={styles.others}>{children}</li>}
    </ul>
  );
}
