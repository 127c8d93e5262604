"""Writes tables and constants of the content folder, with the columns that the schema names."""
import os

CONTENT = os.path.dirname(os.path.dirname(os.path.abspath(__file__)))


def read(path):
    """The lines of a tab-separated file, without its first."""
    with open(f'{CONTENT}/{path}', encoding='utf-8', newline='') as f:
        return [line.rstrip('\n').split('\t') for line in f][1:]


def lines(path, rows):
    with open(f'{CONTENT}/{path}', 'w', encoding='utf-8', newline='') as f:
        f.writelines('\t'.join(map(str, r)) + '\n' for r in rows)


SCHEMA = {}
for row in read('../src/Rules/Master/tables.tsv'):
    SCHEMA.setdefault(row[2], []).append(row[4])


def records(name):
    """A table's rows as dictionaries by column name."""
    return [dict(zip(SCHEMA[name], row)) for row in read(f'tables/{name}.tsv')]


def table(name, rows=()):
    """Rows as dictionaries by column name; what is missing stays empty."""
    columns, out = SCHEMA[name], []
    for row in rows:
        assert not set(row) - set(columns), (name, set(row) - set(columns))
        out.append(['' if row.get(c, 0) in (0, '', None) and c != columns[0] else row[c] for c in columns])
    lines(f'tables/{name}.tsv', [columns] + out)


def constants(name, values):
    lines(f'attributes/{name}.tsv', [('name', 'value'), *values.items()])


def numbered(name, values):
    """Columns that a table numbers from 1: numbered('n_enemy_{}', ids)."""
    return {name.format(i): v for i, v in enumerate(values, 1)}
