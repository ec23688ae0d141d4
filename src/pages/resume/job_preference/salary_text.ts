/** How a wanted salary reads: what is kept as "950-1000以上元/天" has no upper end. */
export const salaryText = (choice: string) => choice.replace("-1000以上", "以上");
