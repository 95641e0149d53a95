/** The kinds of employment that the bank tells apart, each with its own statuses. */
export const employmentTypes = [
  {
    code: "F",
    description: "Full Time",
    statuses: [
      { representation: "PER", name: "Permanent" },
      { representation: "PRO", name: "On Probation" },
    ],
  },
  {
    code: "P",
    description: "Part Time",
    statuses: [
      { representation: "PER", name: "Permanent" },
      { representation: "CAS", name: "Casual" },
    ],
  },
  {
    code: "T",
    description: "Temporary",
    statuses: [
      { representation: "CON", name: "On Contract" },
      { representation: "SEA", name: "Seasonal" },
    ],
  },
  {
    code: "S",
    description: "Self Employed",
    statuses: [
      { representation: "BUS", name: "Business Owner" },
      { representation: "FRE", name: "Freelancer" },
    ],
  },
  {
    code: "OTHERS",
    description: "Others",
    statuses: [
      { representation: "RET", name: "Retired" },
      { representation: "STU", name: "Student" },
      { representation: "HOM", name: "Homemaker" },
    ],
  },
];
