/** The jobs that the user has saved, by the id under which each is saved; latest last. */
export class SavedJobs {
  #jobs = new Map(Array.from({ length: 27 }, (_, index) => [String(601 + index), 1427 - index]));
  #lastId = 700;

  add(partJobId: number): string {
    const id = String(++this.#lastId);
    this.#jobs.set(id, partJobId);
    return id;
  }

  remove(id: string): boolean {
    return this.#jobs.delete(id);
  }

  /** Latest first. */
  get partJobIds(): number[] {
    return [...this.#jobs.values()].reverse();
  }

  /** What a job's global data says of it. */
  fieldsOf(partJobId: number): object {
    const [id = null] = [...this.#jobs].find(([, job]) => job === partJobId) ?? [];
    return { hasFavorite: id !== null, partJobFavoriteId: id };
  }
}
