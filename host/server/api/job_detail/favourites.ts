import { perSession } from "../../session";

/** The jobs that the user has collected, by the id of the favourite. */
class Favourites {
  #jobs = new Map<string, number>();
  #lastId = 600;

  add(partJobId: number): string {
    const id = String(++this.#lastId);
    this.#jobs.set(id, partJobId);
    return id;
  }

  remove(id: string): boolean {
    return this.#jobs.delete(id);
  }

  /** What a job's global data says of it. */
  fieldsOf(partJobId: number): object {
    const [id = null] = [...this.#jobs].find(([, job]) => job === partJobId) ?? [];
    return { hasFavorite: id !== null, partJobFavoriteId: id };
  }
}

export const favourites = perSession(() => new Favourites());
