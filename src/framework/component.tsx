import { isObservable } from "mobx";
import {
  type ComponentType,
  createContext,
  Component as ReactComponent,
  type ReactNode,
  Suspense,
  useContext,
  useLayoutEffect,
  useReducer,
  useRef,
  useState,
} from "react";
import { configuration } from "@/base-models/constants/constants";
import { addEvent } from "@/base-models/events";
import type { DashboardContext } from "@/framework/dashboard-context";
import { Failed } from "@/framework/elements/api/calls/failed";
import { LoadingMark } from "@/framework/elements/api/calls/loading-mark";
import type { ComponentParams, Lifecycle, OpenerOf, ParamsOf, Screen, ScreenName, Spare } from "@/framework/screen";
import { bundle, translate } from "@/resources/bundle";

const nls = bundle("component", {
  missing: "This screen isn't available yet.",
  failed: "We couldn't show this part of the page.",
});

/** The dashboard context, for elements that aren't opened by name. */
export const Dashboard = createContext<DashboardContext | null>(null);

export function useDashboard(): DashboardContext {
  const dashboard = useContext(Dashboard);
  if (!dashboard) throw new Error("shown outside the dashboard");
  return dashboard;
}

/** Keeps a view model between two showings of the same history entry, with those of the components within. */
export interface ViewState {
  viewModel?: object;
  /** What the view model was made with. */
  given?: ComponentParams;
  /** What the component reads was asked for already, for its next showing. */
  isReadAhead?: boolean;
  /** The component isn't shown now, or won't be in a moment. */
  isLeft?: boolean;
  /** The components that were left together with it, in their order. */
  within?: Within[];
  /** What its elements have left there, in their order. */
  elements?: { name: string; state: unknown }[];
}

/** For another showing, which begins anew but for its elements: these are as they were left. */
export const withElements = ({ elements, within }: ViewState): ViewState => ({
  elements,
  within: within?.map((one) => ({ ...one, holder: withElements(one.holder) })),
});

type Within = Pick<Props, "name" | "params" | "rootModel"> & { holder: ViewState };

/** The holder of the component around. */
const Around = createContext<ViewState>({});

/** Whether two records say the same. One that fields work on is like no other. */
const alike = (one: object = {}, other: object = {}): boolean => {
  if (one === other) return true;
  if (isObservable(one) || isObservable(other)) return false;
  const [ones, others] = [one, other] as Record<string, unknown>[];
  const names = Object.keys(one);
  return (
    names.length === Object.keys(other).length &&
    names.every((name) => ones![name] === others![name] || (typeof ones![name] === "function" && typeof others![name] === "function"))
  );
};

/** What a component keeps, or has left there when the one around it was shown last. */
function useHolder({ name, params, rootModel, holder: given }: Props): ViewState {
  const around = useContext(Around);
  const [own] = useState((): Within => {
    const isOwn = (one: Within) => one.name === name && alike(one.params, params) && alike(one.rootModel, rootModel);
    const left = given ? -1 : (around.within ?? []).findIndex(isOwn);
    return left < 0 ? { name, params, rootModel, holder: given ?? {} } : around.within!.splice(left, 1)[0]!;
  });
  const { holder } = own;
  useLayoutEffect(() => {
    holder.isLeft = false;
    around.within = around.within?.filter((one) => one !== own);
    return () => {
      // Whoever is around leaves first.
      holder.isLeft = true;
      holder.within = [];
      holder.elements = [];
      if (around.isLeft && !given) around.within!.push(own);
    };
  }, [around, own, holder, given]);
  return holder;
}

/** An element's own state, such as the page that a list is on: who comes back to the component around finds it as he left it. */
export function useKeptState<State>(name: string, first: State): [state: State, change: (next: State) => void] {
  const around = useContext(Around);
  const [state, change] = useState((): State => {
    const left = around.elements?.findIndex((one) => one.name === name) ?? -1;
    return left < 0 ? first : (around.elements!.splice(left, 1)[0]!.state as State);
  });
  const latest = useRef(state);
  useLayoutEffect(() => {
    latest.current = state;
  }, [state]);
  useLayoutEffect(
    () => () => {
      if (around.isLeft) around.elements!.push({ name, state: latest.current });
    },
    [around, name],
  );
  return [state, change];
}

/** Tells a form of a part that is still on its way: `const end = arriving()`. */
export const Arriving = createContext<(() => () => void) | null>(null);

function Placeholder({ children }: { children: ReactNode }) {
  const arriving = useContext(Arriving);
  useLayoutEffect(() => arriving?.(), [arriving]);
  return children ?? <LoadingMark />;
}

/** How loading ended, so that what is there shows at once. */
const ended = new WeakMap<Promise<unknown>, { value: unknown } | { error: unknown }>();

function follow<Code>(code: Promise<Code>): Promise<Code> {
  code.then(
    (value) => ended.set(code, { value }),
    (error) => ended.set(code, { error }),
  );
  return code;
}

interface PlaceProps<Code> {
  code: Promise<Code>;
  /** Gives the next showing another try. */
  forget: () => void;
  placeholder?: ReactNode;
  optional?: boolean;
  children: (code: Code) => ReactNode;
}

/** What loads only when it is shown: until then a placeholder and, should it fail, a readable error stand in its place. */
const Place = <Code,>(props: PlaceProps<Code>) => (
  <Guard optional={props.optional}>
    <Suspense fallback={<Placeholder>{props.placeholder}</Placeholder>}>
      <Arrival {...props} />
    </Suspense>
  </Guard>
);

/** The parts of the page whose files couldn't be loaded: what has kept one away has mostly kept away the others, too. */
const lost = new Set<() => void>();
const tryAll = () => {
  for (const tryAgain of lost) tryAgain();
};

/** A file that couldn't be loaded: the connection may be back, or another release there. */
function Lost({ error, onRetry }: { error: unknown; onRetry: () => void }) {
  useLayoutEffect(() => console.error(error), [error]);
  useLayoutEffect(() => {
    lost.add(onRetry);
    addEvent("lost", { element: window, eventName: "online", eventHandler: tryAll });
    return () => void lost.delete(onRetry);
  }, [onRetry]);
  return <Failed onRetry={tryAll} />;
}

/** Waits by itself: what React waits for, it holds back until its placeholder has been there for 300 ms. */
function Arrival<Code>({ code, forget, placeholder, children }: PlaceProps<Code>) {
  const [, setArrived] = useState<unknown>();
  const end = ended.get(code);
  useLayoutEffect(() => {
    if (end) return;
    let current = true;
    const arrived = () => current && setArrived(code);
    code.then(arrived, arrived);
    return () => {
      current = false;
    };
  }, [code, end]);
  if (!end) return <Placeholder>{placeholder}</Placeholder>;
  if (!("error" in end)) return children(end.value as Code);
  if (end.error instanceof MissingComponent) throw end.error;
  return <Lost error={end.error} onRetry={forget} />;
}

/** An element whose code loads when it is first shown. */
export function lazyComponent<Props extends object>(load: () => Promise<{ default: ComponentType<Props> }>, placeholder?: ReactNode) {
  let code: ReturnType<typeof load> | undefined;
  return (props: Props) => {
    const [, tryAgain] = useReducer((tries: number) => tries + 1, 0);
    code ??= follow(load());
    const forget = () => {
      code = undefined;
      tryAgain();
    };
    return (
      <Place code={code} forget={forget} placeholder={placeholder}>
        {({ default: Element }) => <Element {...props} />}
      </Place>
    );
  };
}

interface Props {
  name: string;
  family?: string;
  /** The component's own parameters. */
  params?: object;
  /** The view model that it works on or reads from. */
  rootModel?: object;
  previousState?: unknown;
  holder?: ViewState;
  /** Shown until the component is there; it should have the component's shape. */
  placeholder?: ReactNode;
  /** Only some layers have it: the others show nothing in its place. */
  optional?: boolean;
}

/** Shows a component whose name only the bank's configuration knows, in the layer that is in force. */
export function NamedComponent(props: Props) {
  const { name, family, placeholder, optional } = props;
  const [, tryAgain] = useReducer((tries: number) => tries + 1, 0);
  const forget = () => {
    located.delete(keyOf(name, family));
    tryAgain();
  };
  return (
    <Place key={`${family}/${name}`} code={locateComponent(name, family)} forget={forget} placeholder={placeholder} optional={optional}>
      {({ screen }) => <LoadedScreen screen={screen} {...props} />}
    </Place>
  );
}

type Shown<Name extends ScreenName> = Omit<Props, "name" | "params" | "rootModel"> & { name: Name } & (Spare<ParamsOf<Name>> extends true
    ? { params?: ParamsOf<Name> }
    : { params: ParamsOf<Name> }) &
  (Spare<OpenerOf<Name>> extends true ? { rootModel?: object } : { rootModel: OpenerOf<Name> });

/** Shows any component, in the layer that is in force. */
export const Component = NamedComponent as <Name extends ScreenName>(props: Shown<Name>) => ReactNode;

export interface Located {
  family: string;
  screen: Screen;
}

const located = new Map<string, Promise<Located>>();
const keyOf = (name: string, family?: string, openerFamily?: string) => `${family}/${name}/${openerFamily}`;

/** The component's code, read once. The registry itself comes with the first component that is opened by name. */
export function locateComponent(name: string, family?: string, openerFamily?: string): Promise<Located> {
  const key = keyOf(name, family, openerFamily);
  let place = located.get(key);
  if (!place) {
    place = follow(find(name, family, openerFamily));
    located.set(key, place);
    // A lost connection may be back at the next try, which comes once this failure has been shown.
    place.catch(() => setTimeout(() => located.delete(key), 1000));
  }
  return place;
}

/** Puts a component in place that the page brings with it, so that it shows at once. */
export function provide(name: string, family: string, screen: Screen): void {
  const value = { family, screen };
  const place = Promise.resolve(value);
  ended.set(place, { value });
  located.set(keyOf(name, family), place);
}

/** A name that now stands for another family's component is looked up anew. */
export function forgetComponent(name: string): void {
  for (const key of located.keys()) if (key.startsWith(`undefined/${name}/`)) located.delete(key);
}

async function find(name: string, family?: string, openerFamily?: string): Promise<Located> {
  const { findComponent, layerOf } = await import("@/framework/registry");
  const entry = findComponent(name, family, openerFamily);
  const load = entry && layerOf(entry);
  if (!load) throw new MissingComponent(name);
  await translate(entry.family);
  return { family: entry.family, screen: (await load()).default };
}

type Named = (name: string) => boolean;

const authorised = { components: new Set<string>(), modules: new Set<string>() as Set<string> | null, unjudged: (() => false) as Named };

/** The components and modules that the signed-in user may open; null for all modules. Of other components, the bank's list may say nothing. */
export function setAuthorised(components: Iterable<string>, modules: Iterable<string> | null, unjudged: Named = () => false): void {
  authorised.components = new Set(components);
  authorised.modules = modules && new Set(modules);
  authorised.unjudged = unjudged;
}

/**
 * Whether the bank offers the signed-in user a component: a way to any other isn't shown. What a page brings with it isn't asked about, nor what
 * the app itself demands.
 */
export const isAuthorised = (name: string): boolean =>
  !configuration.componentAccessControlEnabled || authorised.components.has(name) || authorised.unjudged(name);

/** Whether the user may open a module's dashboard. */
export const isModuleAuthorised = (module: string): boolean =>
  !configuration.componentAccessControlEnabled || (authorised.modules?.has(module) ?? true);

export class MissingComponent extends Error {
  constructor(readonly component: string) {
    super(`There is no component "${component}".`);
  }
}

/** Among the parameters of a form: puts into its view model what was entered for a request that was sent back. */
export interface GoneOnWith {
  fill?(viewModel: object): void;
}

/** The one that the component has left, or a new one. */
function viewModelOf(
  screen: Screen,
  { name, params = {}, rootModel = {}, previousState }: Props,
  holder: ViewState,
  dashboard: DashboardContext,
) {
  if (holder.viewModel) {
    holder.given!.previousState = previousState;
    return holder.viewModel;
  }
  holder.given = { name, params, rootModel, previousState, dashboard };
  const made = screen.create(holder.given as ComponentParams<never, never>);
  // A form whose maker goes on with a request begins with what he has entered for it. Lists have a `fill` of another kind.
  if (Object.hasOwn(params, "fill")) (params as GoneOnWith).fill?.(made);
  holder.viewModel = made;
  return made;
}

/** Has a component read what it is about to show, unless the user leaves before. */
export async function readBeforeShowing(
  props: Props & { holder: ViewState },
  dashboard: DashboardContext,
  left: AbortSignal,
): Promise<void> {
  const { holder, name, family } = props;
  const place = await locateComponent(name, family).catch(() => undefined); // told where it is shown
  if (!place || left.aborted) return;
  const { screen } = place;
  const vm = viewModelOf(screen, props, holder, dashboard);
  holder.isReadAhead = true;
  left.addEventListener("abort", () => {
    holder.isReadAhead = false; // whoever comes back reads anew
  });
  await Promise.all([screen.begin?.(vm as never, dashboard), screen.prefetch?.()]);
}

function LoadedScreen({ screen, ...props }: Props & { screen: Screen }) {
  const dashboard = useDashboard();
  const holder = useHolder(props);
  const [vm] = useState(() => viewModelOf(screen, props, holder, dashboard));
  useLayoutEffect(() => {
    if (!screen.own) return;
    const showing = vm as Lifecycle;
    if (!holder.isReadAhead) screen.begin?.(vm as never, dashboard);
    holder.isReadAhead = false;
    showing.opened?.();
    return () => showing.closed?.();
  }, [vm, screen, dashboard, holder]);
  return (
    <Around value={holder}>
      <screen.Template vm={vm as never} dashboard={dashboard} />
    </Around>
  );
}

/** Shows a readable error in the place of a component that fails, so that nothing else of the page is lost. */
class Guard extends ReactComponent<{ optional?: boolean; children: ReactNode }, { error: unknown }> {
  override state = { error: null as unknown };
  static getDerivedStateFromError = (error: unknown) => ({ error });
  override render() {
    const { error } = this.state;
    if (this.props.optional && error instanceof MissingComponent) return null;
    return error ? <p role="alert">{error instanceof MissingComponent ? nls.missing : nls.failed}</p> : this.props.children;
  }
}
