/** Written by the build from the files' places: each family's screens, by names, and the table that loads them. */
declare module "virtual:screens" {
  const tables: [places: string, table: () => Table | Promise<Table>][];
  type Table = Record<string, () => Promise<{ default: never }>>;
  export default tables;
}
