const registered = new Map<string, AbortController>();

interface NamedHandler<Name extends string = string> {
  element: EventTarget;
  eventName: Name;
  eventHandler: (event: Name extends keyof WindowEventMap ? WindowEventMap[Name] : Event) => void;
}

/** Adds an event handler under a name. It replaces the previous handler of that name. */
export function addEvent<Name extends string>(name: string, { element, eventName, eventHandler }: NamedHandler<Name>): void {
  registered.get(name)?.abort();
  const control = new AbortController();
  registered.set(name, control);
  element.addEventListener(eventName, eventHandler as (event: Event) => void, { signal: control.signal });
}

/** Sends an event to an element, if that exists. */
export function dispatchCustomEvent(element: EventTarget | null | undefined, name: string, detail?: unknown): void {
  element?.dispatchEvent(new CustomEvent(name, { detail }));
}
