import type { Icon } from "@tabler/icons-react";
import { useDashboard } from "@/framework/component";
import styles from "./services.module.css";

/** A screen by name, and what it is opened with. */
export interface Service {
  name: string;
  label: string;
  Icon: Icon;
  params?: object;
}

interface Props {
  /** What the services are for. It is read out, not shown. */
  label: string;
  services: readonly (Service | false | null | undefined)[];
}

/** Ways into screens, side by side. */
export function Services({ label, services }: Props) {
  const dashboard = useDashboard();
  return (
    <ul className={styles.services} aria-label={label}>
      {services.map(
        (service) =>
          service && (
            <li key={service.label}>
              <button type="button" onClick={() => dashboard.loadNamed(service.name, service.params)}>
                <service.Icon aria-hidden size={22} stroke={1.75} />
                {service.label}
              </button>
            </li>
          ),
      )}
    </ul>
  );
}
