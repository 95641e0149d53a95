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

/** The state restored when the user returns to a component: its view model, and the states of its elements and embedded components. */
export interface ViewState {
  viewModel?: object;
  /** The parameters with which the view model was created. */
  given?: ComponentParams;
  /** True if the data for the next showing has already been requested. */
  isReadAhead?: boolean;
  /** True if the component isn't shown, or is being removed from the page. */
  isLeft?: boolean;
  /** The embedded components that were removed together with it, in their order. */
  within?: Within[];
  /** The states of its elements when it was removed, in their order. */
  elements?: { name: string; state: unknown }[];
}

/** Returns the state for a new start of the component: its elements are as the user left them, but the view models are created again. */
export const withElements = ({ elements, within }: ViewState): ViewState => ({
  elements,
  within: within?.map((one) => ({ ...one, holder: withElements(one.holder) })),
});

type Within = Pick<Props, "name" | "params" | "rootModel"> & { holder: ViewState };

/** The state of the surrounding component. */
const Around = createContext<ViewState>({});

/**
 * True if the members of two records are identical. Functions always match. An observable record, which fields may edit, only matches
 * itself.
 */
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

/** Returns a component's state: the given one, the one it had when the surrounding component was last shown, or a new one. */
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
      // The surrounding component is cleaned up first, so its `isLeft` is already set.
      holder.isLeft = true;
      holder.within = [];
      holder.elements = [];
      if (around.isLeft && !given) around.within!.push(own);
    };
  }, [around, own, holder, given]);
  return holder;
}

/**
 * Like `useState`, but the state is restored when the user returns to the surrounding component. Use it e.g. for the page that a list is
 * on.
 */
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

/**
 * Reports to the surrounding element, such as a form, that a part is still loading. Returns a function to call once the part is there:
 * `const end = arriving()`.
 */
export const Arriving = createContext<(() => () => void) | null>(null);

function Placeholder({ children }: { children: ReactNode }) {
  const arriving = useContext(Arriving);
  useLayoutEffect(() => arriving?.(), [arriving]);
  return children ?? <LoadingMark />;
}

/** The results of finished loads. Code that is already there is rendered at once, without a placeholder. */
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
  /** Discards the failed load and tries again. */
  forget: () => void;
  placeholder?: ReactNode;
  optional?: boolean;
  children: (code: Code) => ReactNode;
}

/** Shows something whose code is loaded separately. Until it's there, shows a placeholder; if something fails, a readable error. */
const Place = <Code,>(props: PlaceProps<Code>) => (
  <Guard optional={props.optional}>
    <Suspense fallback={<Placeholder>{props.placeholder}</Placeholder>}>
      <Arrival {...props} />
    </Suspense>
  </Guard>
);

/** The retries of all parts of the page that couldn't be loaded. They run together, as the parts mostly failed for the same reason. */
const lost = new Set<() => void>();
const tryAll = () => {
  for (const tryAgain of lost) tryAgain();
};

/** Shown in place of code that couldn't be loaded. Tries again at the user's request, or when the connection is back. */
function Lost({ error, onRetry }: { error: unknown; onRetry: () => void }) {
  useLayoutEffect(() => console.error(error), [error]);
  useLayoutEffect(() => {
    lost.add(onRetry);
    addEvent("lost", { element: window, eventName: "online", eventHandler: tryAll });
    return () => void lost.delete(onRetry);
  }, [onRetry]);
  return <Failed onRetry={tryAll} />;
}

/** Waits for the code without suspending: React shows suspended content only after its placeholder has been visible for 300 ms. */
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

/** Creates an element whose code is loaded when it's first shown. */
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
  /** True if only some layers have the component. In the others, nothing is shown in its place. */
  optional?: boolean;
}

/** Shows a component by a name that isn't known at compile time, e.g. from the bank's configuration. The active layer's version is used. */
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

/** Shows a component by its name, with type-checked parameters. The active layer's version is used. */
export const Component = NamedComponent as <Name extends ScreenName>(props: Shown<Name>) => ReactNode;

export interface Located {
  family: string;
  screen: Screen;
}

const located = new Map<string, Promise<Located>>();
const keyOf = (name: string, family?: string, openerFamily?: string) => `${family}/${name}/${openerFamily}`;

/** Returns a component's code, which is loaded only once. The registry is loaded with the first component that wasn't `provide`d. */
export function locateComponent(name: string, family?: string, openerFamily?: string): Promise<Located> {
  const key = keyOf(name, family, openerFamily);
  let place = located.get(key);
  if (!place) {
    place = follow(find(name, family, openerFamily));
    located.set(key, place);
    // Forgets the failure, but only after it has been shown. The next try loads the code again, as the connection may be back.
    place.catch(() => setTimeout(() => located.delete(key), 1000));
  }
  return place;
}

/** Registers a component that is part of the page's own code, so that it's shown without a placeholder. */
export function provide(name: string, family: string, screen: Screen): void {
  const value = { family, screen };
  const place = Promise.resolve(value);
  ended.set(place, { value });
  located.set(keyOf(name, family), place);
}

/** Makes the next use of a name look it up again, e.g. because it now stands for another family's component. */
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

/**
 * Sets the components and modules that the signed-in user may open. If `modules` is null, all modules are allowed. `unjudged` returns true
 * for components that the bank's list doesn't cover; they are allowed, too.
 */
export function setAuthorised(components: Iterable<string>, modules: Iterable<string> | null, unjudged: Named = () => false): void {
  authorised.components = new Set(components);
  authorised.modules = modules && new Set(modules);
  authorised.unjudged = unjudged;
}

/**
 * True if the signed-in user may open a component. Links to other components aren't shown. Don't check this for the parts of a page, or for
 * screens that the app itself requires, such as a change of an expired password.
 */
export const isAuthorised = (name: string): boolean =>
  !configuration.componentAccessControlEnabled || authorised.components.has(name) || authorised.unjudged(name);

/** True if the user may open a module's dashboard. */
export const isModuleAuthorised = (module: string): boolean =>
  !configuration.componentAccessControlEnabled || (authorised.modules?.has(module) ?? true);

export class MissingComponent extends Error {
  constructor(readonly component: string) {
    super(`There is no component "${component}".`);
  }
}

/** A parameter of forms that continue with a request that was sent back. `fill` copies the request's entries into the form's view model. */
export interface GoneOnWith {
  fill?(viewModel: object): void;
}

/** Returns the view model from the component's last showing, or creates one. */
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
  // Fills the form with the entries of a request that was sent back. Only an own `fill` counts: some screens receive an array, which
  // inherits another one.
  if (Object.hasOwn(params, "fill")) (params as GoneOnWith).fill?.(made);
  holder.viewModel = made;
  return made;
}

/** Requests a component's data before the component is shown. If `left` aborts, its next showing requests the data again. */
export async function readBeforeShowing(
  props: Props & { holder: ViewState },
  dashboard: DashboardContext,
  left: AbortSignal,
): Promise<void> {
  const { holder, name, family } = props;
  const place = await locateComponent(name, family).catch(() => undefined); // the error is reported where the component is shown
  if (!place || left.aborted) return;
  const { screen } = place;
  const vm = viewModelOf(screen, props, holder, dashboard);
  holder.isReadAhead = true;
  left.addEventListener("abort", () => {
    holder.isReadAhead = false; // the next showing requests the data again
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
