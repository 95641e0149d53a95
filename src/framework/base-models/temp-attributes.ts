/** A copy of a record as the server wants it: without what only the screen needs, whose names begin with "temp_". */
export const removeTempAttributes = <T extends object>(record: T): T =>
  JSON.parse(JSON.stringify(record, (name, value) => (name.startsWith("temp_") ? undefined : value)));
