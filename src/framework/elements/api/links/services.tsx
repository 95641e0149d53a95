import type { Icon } from "@tabler/icons-react";
import { type ReactNode, useLayoutEffect, useRef } from "react";
import { useDashboard } from "@/framework/component";
import { canOpen } from "./offered";
import styles from "./services.module.css";

/** A screen by name, and what it is opened with. */
export interface Service {
  name: string;
  label: string;
  Icon: Icon;
  params?: object;
  /** Says more than the label. */
  title?: string;
}

interface Props<Offered extends Service> {
  /** What the services are for. It is read out, not shown. */
  label: string;
  services: readonly (Offered | false | null | undefined)[];
  /** Opens one, where something has to be asked first. */
  onOpen?: (service: Offered) => void;
  /** Another component's services, which stand in line with these. */
  children?: ReactNode;
}

/** No column is narrower than the longest word, which some languages have longer than others. */
function fitWords(own: HTMLUListElement | null): void {
  if (!own) return;
  const list = own.parentElement?.closest<HTMLElement>(`.${styles.services}`) ?? own;
  const { style } = list;
  Object.assign(style, { display: "block", width: "min-content" });
  const { width } = list.getBoundingClientRect();
  Object.assign(style, { display: "", width: "" });
  style.setProperty("--word", `${Math.ceil(width)}px`);
}

/** Ways into screens, side by side: those that the user may open. */
export function Services<Offered extends Service>({ label, services, onOpen, children }: Props<Offered>) {
  const dashboard = useDashboard();
  const open = onOpen ?? (({ name, params }: Offered) => dashboard.loadNamed(name, params));
  const list = useRef<HTMLUListElement>(null);
  useLayoutEffect(() => {
    fitWords(list.current);
    document.fonts?.ready.then(() => fitWords(list.current)); // the bank's own letters may come later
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
