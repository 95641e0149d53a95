import { createContext, Component as ReactComponent, type ReactNode, Suspense, use, useContext, useLayoutEffect, useState } from "react";
import { configuration } from "@/framework/constants/constants";
import type { DashboardContext } from "@/framework/dashboard-context";
import type { ComponentParams, Screen, Showing } from "@/framework/screen";

/** The dashboard context, for elements that aren't opened by name. */
export const Dashboard = createContext<DashboardContext | null>(null);

export function useDashboard(): DashboardContext {
  const dashboard = useContext(Dashboard);
  if (!dashboard) throw new Error("shown outside the dashboard");
  return dashboard;
}

/** Keeps a view model between two showings of the same history entry. */
export interface Holder {
  viewModel?: object;
}

interface Props {
  name: string;
  family?: string;
  /** The component's own parameters. */
  params?: object;
  /** The view model that it works on or reads from. */
  rootModel?: object;
  previousState?: unknown;
  holder?: Holder;
  /** Shown until the component is there; it should have the component's shape. */
  placeholder?: ReactNode;
}

/** Shows any component by name, in the layer that is in force. Its failure stays in its place. */
export function Component(props: Props) {
  return (
    <Guard key={`${props.family}/${props.name}`} name={props.name}>
      <Suspense fallback={props.placeholder ?? null}>
        <Loaded {...props} />
      </Suspense>
    </Guard>
  );
}

const loading = new Map<string, Promise<Screen>>();

/** The component's code, read once. The registry itself comes with the first component that is opened by name. */
export function loadScreen(name: string, family?: string, openerFamily?: string): Promise<Screen> {
  const key = `${family}/${name}/${openerFamily}`;
  let screen = loading.get(key);
  if (!screen) {
    screen = findScreen(name, family, openerFamily);
    loading.set(key, screen);
    screen.catch(() => loading.delete(key)); // a lost connection may be back at the next try
  }
  return screen;
}

async function findScreen(name: string, family?: string, openerFamily?: string): Promise<Screen> {
  const { findComponent, layerOf } = await import("@/framework/registry");
  const entry = findComponent(name, family, openerFamily);
  const load = entry && layerOf(entry);
  if (!load) throw new MissingComponent(name);
  const open = entry.element || entry.family.includes("widgets") || !configuration.componentAccessControlEnabled || authorised.has(name);
  return open ? (await load()).default : (await import("@/framework/elements/core/access-denied/access-denied.screen")).default;
}

const authorised = new Set<string>();

/** The components that the signed-in user may open. */
export function setAuthorisedComponents(names: Iterable<string>): void {
  authorised.clear();
  for (const name of names) authorised.add(name);
  loading.clear();
}

export const getAuthorisedComponentList = (): ReadonlySet<string> => authorised;

export class MissingComponent extends Error {
  constructor(readonly component: string) {
    super(`There is no component "${component}".`);
  }
}

function Loaded({ name, family, params = {}, rootModel = {}, previousState, holder }: Props) {
  const screen = use(loadScreen(name, family));
  const dashboard = useDashboard();
  const [vm] = useState(() => {
    const made = holder?.viewModel ?? screen.create({ params, rootModel, previousState, dashboard } as ComponentParams<never, never>);
    if (holder) holder.viewModel = made;
    return made;
  });
  useLayoutEffect(() => {
    if (!screen.own) return;
    const showing = vm as Showing;
    showing.opened?.();
    return () => showing.closed?.();
  }, [vm, screen]);
  return <screen.Template vm={vm} dashboard={dashboard} />;
}

/** Shows a readable error in the place of a component that fails, so that nothing else of the page is lost. */
class Guard extends ReactComponent<{ name: string; children: ReactNode }, { error: unknown }> {
  override state = { error: null as unknown };
  static getDerivedStateFromError = (error: unknown) => ({ error });
  override render() {
    const { error } = this.state;
    if (!error) return this.props.children;
    return (
      <p role="alert">
        {error instanceof MissingComponent ? "This screen is not yet available." : "This part of the page could not be shown."}
      </p>
    );
  }
}
