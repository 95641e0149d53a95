import { observable } from "mobx";

/**
 * Creates a view model. Its members are observed, and its functions can be passed on without losing `this`. The values of its members
 * aren't observed themselves: a record that fields edit must be an `observable(…)` of its own.
 */
export const viewModel = <Members extends object>(members: Members): Members => observable(members, {}, { deep: false, autoBind: true });
