import { observable } from "mobx";

/**
 * A view model: its members are observed, its functions know it wherever they are handed to. What a member holds stays as it is: a record
 * whose own members change, as those that fields edit, is an `observable(…)` itself.
 */
export const viewModel = <Members extends object>(members: Members): Members => observable(members, {}, { deep: false, autoBind: true });
